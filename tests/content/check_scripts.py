#!/usr/bin/env python3
"""Reads every dialogue, story and speaker of the game and names each fault.

Run it from anywhere: python3 tests/content/check_scripts.py
"""

import json
import sys
from collections import Counter
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]

# Stages with lines before them: chapter -> stage numbers. Every chapter not named has lines at 3, 6, 9 and 10.
BEFORE = {0: [1, 2, 3, 4, 5, 6], 1: [3, 6], 2: [1, 3, 5, 7], 3: [1, 4, 7, 8]}

# Stages with lines after their first clear. Every chapter not named has them at 10 alone.
AFTER = {
    0: [5, 6], 1: [6], 2: [7], 3: [8], 4: [6, 10], 10: [3, 10], 14: [3, 6, 9, 10], 16: [3, 10], 17: [3, 10],
    18: [3, 10], 19: [3, 10], 21: [6, 9, 10], 22: [3, 6, 9, 10], 23: [6, 10], 24: [3, 9, 10], 25: [9, 10],
    27: [3, 6, 9, 10], 28: [3, 6, 9, 10], 29: [3, 10], 30: [3, 6, 9, 10], 31: [3, 6, 9, 10], 32: [9, 10],
    33: [9, 10], 34: [6, 10], 36: [3, 6, 9, 10], 37: [3, 9, 10], 38: [3, 6, 9, 10], 39: [9, 10],
}

# Lines inside battles: side of each line in order, V for the line that the leading card chooses.
BATTLE = """
7200011 LRV  7200014 R    7200015 V    7200016 R    7200017 L    7200023 L    7200025 L    7200026 L    7200032 V
7200033 LRL  7200035 LR   7200042 V    7200043 LR   7200045 RV   7200046 L    7200053 L    7200061 LRL  7200062 LR
7201035 L    7201061 L    7201063 LRR  7201065 LR   7201066 L    7202075 LRL
7203081 LR   7203083 LR   7203085 LRL  7203086 LRL  7204101 L    7204103 R    7204105 L    7204106 LL
7205032 L    7205062 R    7205092 L    7205102 R    7206032 L    7206062 R    7206092 L    7206102 LRL
7207032 L    7207092 L    7207102 RL   7208032 L    7208062 R    7208092 L    7208102 R    7209092 L    7209102 LL
7210062 L    7211032 L    7211062 R    7211092 L    7211102 LR   7212062 R    7212102 LRL
7215102 L    7216102 L    7217102 LL   7221102 LR   7222102 L    7223102 L    7225102 R    7226102 LL   7227102 L
7230102 LR   7233102 R    7237102 L
""".split()

STAGED = [["wait", 0.5], ["do", "summonCutIn"], ["wait", 2], ["do", "fireAndShake"], ["wait", 0.5]]
VARIANTS = {"710006", "7200011", "7200015", "7200032", "7200042", "7200045"}

# What each family adds up to. "lines in a script" and "speakers in a script" count scripts by size.
FAMILIES = {
    "70": {
        "scripts": 160, "texts": 351, "left": 185, "right": 166, "first line left": 91, "speakers": 125,
        "length": (7, 44),
        "lines in a script": {1: 50, 2: 72, 3: 17, 4: 10, 5: 5, 6: 1, 7: 5},
        "speakers in a script": {1: 101, 2: 40, 3: 13, 4: 1, 5: 4, 6: 1},
        "five lines or more": "700308 700710 700910 701110 701310 701510 702110 702310 702510 703010 703710",
        "a speaker changes sides": "701110 703010",
    },
    "71": {
        "scripts": 84, "texts": 232, "left": 129, "right": 103, "first line left": 50, "speakers": 66,
        "length": (4, 45),
        "lines in a script": {1: 20, 2: 26, 3: 10, 4: 15, 5: 10, 6: 3},
        "speakers in a script": {1: 34, 2: 28, 3: 17, 4: 5},
        "five lines or more": "710610 710710 711110 711410 711610 711710 711910 712010 712810 712910 713310 713510 "
                              "713810",
        "a speaker changes sides": "710610 712910 713310",
    },
    "72": {
        "scripts": 68, "texts": 111, "left": 78, "right": 33, "first line left": 54, "speakers": 59,
        "length": (8, 43),
        "lines in a script": {1: 44, 2: 15, 3: 9},
        "a speaker changes sides": "",
    },
}

# Story steps: a letter each, waits with their seconds.
STORIES = {
    "0101": "P W1 C C W2 X A W1 W2 E", "0201": "P W1 C W1 X W1 A A A W2 E", "0301": "P W1 C C C W2 E",
    "0401": "P W2.5 C C C C W2 E", "0501": "P W1 C C C C W2 E", "0701": "P W1 C C X C W2 E",
    "0801": "W1 C P W1 A C W2 E", "0901": "P W1 C W2 X C C W2 E", "1001": "P W1 C X W1 A X W1 C C W2 E",
    "1201": "P W1 C C C C W2 E", "1301": "C C P W1 C C W2 E", "1401": "P W1 C C C A W2 E",
    "1501": "P W1 C C C C W2 E", "1601": "P W1 C W2 C W1 C W2 E", "1701": "P W1 A X C C W2 E",
    "1801": "P W1 C W1 C C W2 E", "1901": "P W1 C C C W2 E", "2001": "P W1 C C C C W2 E",
    "2101": "P W1 C C C C W2 E", "2201": "P W1 C C C C W2 E", "2301": "P W1 C C C C W2 E",
    "2401": "P W1 C C C W2 E", "2501": "P W1 C C C W2 E", "2601": "P W1 C W1 X C W1 C C W2 E",
    "2701": "C C P W2 C C W2 E", "2801": "P W1 C C C C W2 E", "2901": "P W1 C C C W2 E",
    "3001": "P W1 C C C C W2 E", "3101": "P W1 C C C C W2 E", "3201": "P W1 C C C C W2 E",
    "3301": "P W1 C C C C W2 E", "3401": "P W1.5 C C C W2 E", "3601": "A P W1 C C C W2 E",
    "3701": "P W1 C C C C W2 E", "3801": "C C P W1.5 C C W2 E", "3901": "P W1 C C C C W2 E",
}
ENTRANCES = {"fade", "settle", "bandFade", "panIn", "drawBack", "slideIn", "pan", "linger", "fromCorner"}
MOTIONS = {"panOutZoom", "shake", "toCentre", "crossFade", "leapUp", "leanBack", "zoomIn", "spinOut"}

SPEAKERS = 129
OPENING = [("R", "闷雷"), ("L", "苏帆"), ("R", "闷雷"), ("L", "闷雷"), ("L", "收灯人"), ("R", "闷雷"), ("L", "闷雷"),
           ("R", "苏帆"), ("L", "戚横江"), ("R", "乌篷"), ("R", "收灯人"), ("L", "苏帆"), ("R", "收灯人"),
           ("L", "苏帆"), ("R", "收灯人")]

passed = 0
faults = []


def check(good, *words):
    """Counts one check; a failed one is kept with the words that name it."""
    global passed
    if good:
        passed += 1
    else:
        faults.append(" ".join(str(word) for word in words))


def equal(what, found, wanted):
    check(found == wanted, f"{what}: {found}, should be {wanted}")


def load(path):
    """A file's content; a key that stands twice in one object is a fault, not a silent loss."""
    def unique(pairs):
        for key, times in Counter(key for key, _ in pairs).items():
            check(times == 1, path, key, "stands", times, "times")
        return dict(pairs)
    return json.loads((ROOT / path).read_text(encoding="utf-8"), object_pairs_hook=unique)


def lines(steps, leads):
    """The lines of a script as (side, speaker, text); a chosen line gives all three of its texts."""
    for kind, *rest in steps:
        if kind in ("L", "R"):
            yield kind, rest[0], rest[1]
        elif kind == "V":
            yield from (("L", speaker, text) for speaker, text in zip(leads, rest))


def check_text(where, text, shortest, longest):
    check(shortest <= len(text) <= longest, where, f"{len(text)} characters, {shortest} to {longest} fit:", text)
    check(text == text.strip() and not set(text) & set("[]#\n\r\t"), where, "has a sign that no line may have:", text)


def check_steps(name, steps):
    kinds = "".join(step[0] for step in steps if step[0] in ("L", "R", "V"))
    wanted = dict(zip(BATTLE[::2], BATTLE[1::2]))
    if name in wanted:
        equal(f"{name} sides", kinds, wanted[name])
    staged = [step for step in steps if step[0] not in ("L", "R", "V")]
    equal(f"{name} staging", staged, STAGED if name == "7200016" else [])
    equal(f"{name} has a chosen line", "V" in kinds, name in VARIANTS)
    for step in steps:
        if step[0] in ("L", "R", "V"):
            check(len(step) == (4 if step[0] == "V" else 3), name, "a line with parts missing or left over:", step)


def check_family(prefix, scripts, leads):
    plan = FAMILIES[prefix]
    spoken = {name: list(lines(steps, leads)) for name, steps in scripts.items()}
    said = [line for script in spoken.values() for line in script]
    found = {
        "scripts": len(scripts),
        "texts": len(said),
        "left": sum(side == "L" for side, _, _ in said),
        "right": sum(side == "R" for side, _, _ in said),
        "first line left": sum(script[0][0] == "L" for script in spoken.values()),
        "speakers": len({speaker for _, speaker, _ in said}),
        "lines in a script": dict(Counter(sum(step[0] in ("L", "R", "V") for step in steps)
                                          for steps in scripts.values())),
        "speakers in a script": dict(Counter(len({speaker for _, speaker, _ in script})
                                             for script in spoken.values())),
        "five lines or more": " ".join(sorted(name for name, script in spoken.items() if len(script) >= 5)),
        "a speaker changes sides": " ".join(sorted(
            name for name, script in spoken.items()
            if len({line[:2] for line in script}) > len({line[1] for line in script}))),
    }
    for what, wanted in plan.items():
        if what != "length":
            equal(f"{prefix}: {what}", found[what], wanted)
    for name, script in spoken.items():
        for _, speaker, text in script:
            check_text(f"{name} {speaker}", text, *plan["length"])


def check_stories():
    stories = load("script/stories.json")
    equal("stories", sorted(stories), sorted("Story_" + number for number in STORIES))
    for name, story in stories.items():
        number = name[-4:]
        equal(f"{name} picture", story["picture"], f"story/story_{number}_1.jpg")
        steps = " ".join(step[0] + (f"{step[1]:g}" if step[0] == "W" else "") for step in story["steps"])
        equal(f"{name} steps", steps, STORIES.get(number))
        for step in story["steps"]:
            if step[0] in ("C", "A"):
                check_text(name, step[1], 4, 13)
            elif step[0] in ("P", "X"):
                check(step[1] in (ENTRANCES if step[0] == "P" else MOTIONS), name, "no such motion:", step[1])


def main():
    speakers = load("data/speakers.json")
    names = [row["id"] for row in speakers]
    equal("speakers", len(names), SPEAKERS)
    equal("speakers that stand twice", [name for name, times in Counter(names).items() if times > 1], [])
    cards = {row["id"] for table in ("cards", "enemies") for row in load(f"data/{table}.json")}
    for row in speakers:
        check(1 <= len(row["id"]) <= 6, row["id"], "is no name of one to six characters")
        check(row["card"] in cards, row["id"], "has the face of a card that isn't there:", row["card"])

    leads = load("script/talk/leads.json")
    equal("leading cards", [card for card, _ in leads], [13100, 13117, 0])
    leads = [speaker for _, speaker in leads]

    scripts = {}
    for chapter in range(40):
        for name, steps in load(f"script/talk/ch{chapter:02}.json").items():
            equal(f"{name} chapter", name[2:4], f"{chapter:02}")
            scripts[name] = steps
    wanted = {f"70{chapter:02}{stage:02}" for chapter in range(40) for stage in BEFORE.get(chapter, [3, 6, 9, 10])}
    wanted |= {f"71{chapter:02}{stage:02}" for chapter in range(40) for stage in AFTER.get(chapter, [10])}
    wanted |= set(BATTLE[::2])
    equal("scripts missing", sorted(wanted - set(scripts)), [])
    equal("scripts that no stage plays", sorted(set(scripts) - wanted), [])

    for name, steps in scripts.items():
        check_steps(name, steps)
        for _, speaker, _ in lines(steps, leads):
            check(speaker in names, name, speaker, "has no row in data/speakers.json")
    for prefix in FAMILIES:
        check_family(prefix, {name: steps for name, steps in scripts.items() if name[:2] == prefix}, leads)
    check_stories()

    opening = load("script/opening_lines.json")
    equal("opening battle", [(side, speaker) for side, speaker, _ in opening["lines"]], OPENING)
    equal("quips", len(opening["quips"]), 10)
    for side, speaker, text in opening["lines"]:
        check(speaker in names, "opening battle:", speaker, "has no row in data/speakers.json")
        check_text(f"opening battle {speaker}", text, 4, 44)
    for text in opening["quips"]:
        check_text("quip", text, 4, 18)


main()
for fault in faults:
    print(fault)
print(f"{passed} passed, {len(faults)} failed")
sys.exit(1 if faults else 0)
