/*
 * Turns a JSON skill record into a SkillCfg whose steps are factories: no runner exists until a
 * playing calls them. The record's keys are checked first, then each step is handed to the reader
 * that its first word names. Words are looked up in tables, and an unknown one throws. On the way,
 * effects, pictures and sounds are gathered in the skill being built, so that they can be loaded
 * before it plays.
 */
#include "Game/skill/SkillReader.h"

#include "Game/skill/AttackRuners.h"
#include "Game/skill/CutInRuners.h"
#include "Game/skill/DeadEffects.h"
#include "Game/skill/FieldRuners.h"

template <typename Value> using Words = std::map<std::string, Value>;

template <typename Value> static Value oneOf(const Words<Value> &words, const std::string &word)
{
	auto found = words.find(word);
	if (found == words.end())
		throw std::runtime_error("unknown word \"" + word + "\"");
	return found->second;
}

static const Words<void (*)(const Attack &)> aims{
	{"each", AttTargetsEveryEffect},
	{"allies", BuffOursEveryEffect},
	{"center", AttTargetsOneEffectCenter},
	{"team", AttTargetsOneEffectTeamCenter},
	{"row", AttTargetsWithOneEffectOfRow},
	{"col", AttTargetsWithOneEffectOfCol},
	{"self", AttEveryTargetAndOneEffectOfSelf},
	{"shoot", ShootEveryTargetAndEveryEffect},
};

static const Words<DeadEffect> deaths{
	{"cuth", DeadEffectChopHCard},
	{"cutv", DeadEffectChopVCard},
	{"burn", DeadEffectBurn},
	{"throw", DeadEffectThrowOut},
};

static const Words<MovePositionType> places{
	{"OneOther", MovePositionType::OneOther},
	{"OneOtherCenter", MovePositionType::OneOtherCenter},
	{"OneCol", MovePositionType::OneCol},
	{"Middle", MovePositionType::Middle},
};

static const Words<EffectPlace> effectPlaces{
	{"center", EffectPlace::center},
	{"topright", EffectPlace::topright},
	{"edge", EffectPlace::edge},
	{"ground", EffectPlace::ground},
};

// Makes a step's runner anew for each playing of the skill.
template <typename Runer, typename... Args> static SkillCfg::Step runs(Args... args)
{
	// The arguments are copied into the closure, since it outlives the reading and is called once
	// for each playing.
	return [=](Skill_CommonAtt &skill) { return std::make_unique<Runer>(skill, args...); };
}

// "skill_B2_1", "skill_B2_1:3" or "particle/name.plist".
EffectCfg SkillReader::effect(const std::string &written)
{
	EffectCfg cfg;
	if (written.ends_with(".plist")) {
		cfg.plist = written;
	} else {
		// "skill_B2_1:3" gives the armature "effect/skill_B2_1" and movement 3; without a colon
		// the whole text is the name and the movement is 0.
		size_t colon = written.find(':');
		std::string name = written.substr(0, colon);
		cfg.armature = (name.starts_with("buff_") ? "buff/" : "effect/") + name;
		cfg.movement = colon == std::string::npos ? 0 : std::stoi(written.substr(colon + 1));
	}
	skill.effects.push_back(cfg);
	return cfg;
}

// ---- attacks ----

SkillCfg::Step SkillReader::attackStep(const Json &json)
{
	auto cfg = std::make_shared<AttCfg>();
	// The keys "shot", "trail" and "curve" may come in any order: whichever is first creates the
	// shoot data, and the others add to it.
	auto shoot = [&]() -> ShootData & { return cfg->m_shootData ? *cfg->m_shootData : cfg->m_shootData.emplace(); };
	const Words<std::function<void(const Json &)>> keys{
		{"act", [&](const Json &value) { cfg->m_userAction = value; }},
		{"use", [&](const Json &value) { cfg->m_useEffect = effect(value); }},
		{"aim", [&](const Json &value) { cfg->m_attFun = oneOf(aims, value); }},
		{"fx", [&](const Json &value) { cfg->m_attEffect = effect(value); }},
		{"turn", [](const Json &) {}}, // of the effect, below
		{"hit", [&](const Json &value) { cfg->m_targetEffect = effect(value); }},
		{"death", [&](const Json &value) { cfg->hit.end = oneOf(deaths, value); }},
		{"react", [&](const Json &value) { cfg->hit.action = value; }},
		{"shake", [&](const Json &value) { cfg->hit.shakes = value; }},
		{"split", [&](const Json &value) { cfg->hit.parts = value; }},
		{"shot", [&](const Json &value) { shoot().showdata = effect(value); }},
		{"trail", [&](const Json &value) { shoot().tuowei = effect(value).plist; }},
		{"every", [&](const Json &value) { cfg->m_spaceTime = value; }},
		{"curve", [&](const Json &value) { shoot().curves = value; }},
	};
	for (const auto &[key, value] : json.items())
		oneOf(keys, key)(value);

	// Shoot data and the aim "shoot" must come together. Even a lone "trail" or "curve" creates
	// the data, so with another aim it throws too.
	bool shoots = cfg->m_attFun == ShootEveryTargetAndEveryEffect;
	if (!cfg->m_attFun || shoots != cfg->m_shootData.has_value())
		throw std::runtime_error("an attack without its \"aim\", or a \"shot\" that isn't shot");
	skill.hitsEnemies = skill.hitsEnemies || cfg->m_attFun != BuffOursEveryEffect;
	// Set after the loop, so "turn" works wherever it stands among the keys; without "fx" it has
	// no effect.
	if (json.contains("turn") && cfg->m_attEffect)
		cfg->m_attEffect->targetRotation = json["turn"];
	if (cfg->m_spaceTime == 0)
		return runs<CommonSkillAtt>(std::shared_ptr<const AttCfg>(cfg));
	// With a time between targets, the written aim gives way to ShotOneTarget. This has to follow
	// the checks above, which still need the aim as it was written.
	cfg->m_attFun = ShotOneTarget;
	return runs<SkillAttSpaceTime>(std::shared_ptr<const AttCfg>(cfg));
}

// ---- other steps ----

SkillCfg::Step SkillReader::moveStep(const std::string &to)
{
	// These three words name moves of their own; any other must be in places, or oneOf throws.
	if (to == "back")
		return runs<MoveRetrunSimple>();
	if (to == "partners")
		return runs<MultiSkillMove_simple>();
	if (to == "partners back")
		return runs<MultiMoveRetrunSimple>();
	return runs<SkillMove_simple>(oneOf(places, to));
}

SkillCfg::Step SkillReader::cutinStep(const std::string &armature, const std::string &key)
{
	if (!key.empty())
		skill.pictures.push_back("skillname/" + key + ".png");
	return runs<CutInRenwu>("cutin/" + armature, key);
}

SkillCfg::Step SkillReader::step(const Json &json)
{
	using Args = const Json &;
	const Words<std::function<SkillCfg::Step(Args)>> kinds{
		{"attack", [this](Args args) { return attackStep(args.at(1)); }},
		{"wait", [](Args args) { return runs<SkillWait>(args.at(1).get<float>()); }},
		{"move", [this](Args args) { return moveStep(args.at(1)); }},
		{"dash", [](Args args) { return runs<MoveToPointLine>(oneOf(places, args.at(1))); }},
		{"stealth", [](Args args) { return runs<StealthToPoint>(oneOf(places, args.at(1))); }},
		{"act", [](Args args) { return runs<MultiSkillPlayAction>(args.at(1).get<std::string>()); }},
		{"cutin", [this](Args args) { return cutinStep(args.at(1), args.at(2)); }},
		{"quip", [](Args) { return runs<CutinTuCao>(); }},
		{"effect",
		 [this](Args args) { return runs<SkillCreateEffect>(effect(args.at(1)), oneOf(effectPlaces, args.at(2))); }},
		{"total", [](Args) { return runs<SkillZongShangHai>(); }},
		{"dark", [](Args args) { return runs<SkillBlackBack>(args.at(1) == 1); }},
		{"raise", [](Args) { return runs<SkillUpZorder>(); }},
		{"sound",
		 [this](Args args) {
			 skill.sounds.push_back(args.at(1));
			 // The text is taken out with get because runs stores arguments in the type that it
			 // deduces, and would otherwise keep a Json.
			 return runs<SkillSound>(args.at(1).get<std::string>());
		 }},
	};
	// The first element is the kind and the rest are its arguments: ["move", "back"] goes to
	// moveStep with "back". A missing element throws through at.
	return oneOf(kinds, json.at(0))(json);
}

SkillCfg SkillReader::read(const Json &record)
{
	for (const auto &[key, value] : record.items())
		if (key != "ids" && key != "name" && key != "steps")
			throw std::runtime_error("unknown key \"" + key + "\"");
	skill.id = record.at("ids").at(0);
	skill.name = record.value("name", "");
	for (const Json &json : record.at("steps"))
		skill.m_cmdRunerlist.push_back(step(json));
	// The member is moved out, so a reader serves for one record only.
	return std::move(skill);
}
