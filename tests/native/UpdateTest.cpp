/*
 * Builds zip archives, installs them over a small set of shipped files and checks which version of
 * each file the game then reads. The fixture keeps shipped files, installed updates and archives
 * apart below one temporary folder. Its install() packs, installs and switches to the result in
 * one go, and returns an empty text on success or else the reason for the refusal. The last tests
 * fetch an update through the UpdateDownloader from a local server and check which addresses it
 * accepts.
 */
#include "native/Loopback.h"

#include "platform/native/Files.h"
#include "platform/native/UpdateArchive.h"
#include "platform/native/UpdateDownloader.h"

#include <archive.h>
#include <archive_entry.h>
#include <gtest/gtest.h>

#include <fstream>

namespace {
std::string contents(const std::string &path)
{
	// A file that can't be opened reads as an empty text, so a missing file shows up as a failed
	// comparison.
	std::ifstream file(path, std::ios::binary);
	return {std::istreambuf_iterator<char>(file), {}};
}

void write(const std::string &path, const std::string &text)
{
	// An ofstream makes no folders, so they have to be there first.
	std::filesystem::create_directories(std::filesystem::path(path).parent_path());
	std::ofstream(path, std::ios::binary) << text;
}

// An entry whose text begins with "->" is a link to what follows.
std::string zip(const std::string &path, const std::vector<std::pair<std::string, std::string>> &files)
{
	archive *out = archive_write_new();
	archive_write_set_format_zip(out);
	archive_write_open_filename(out, path.c_str());
	for (auto &[name, text] : files) {
		archive_entry *entry = archive_entry_new();
		archive_entry_set_pathname(entry, name.c_str());
		archive_entry_set_perm(entry, 0644);
		bool link = text.starts_with("->");
		archive_entry_set_filetype(entry, link ? AE_IFLNK : AE_IFREG);
		if (link)
			archive_entry_set_symlink(entry, text.c_str() + 2);
		else
			archive_entry_set_size(entry, int64_t(text.size()));
		// Writes what the entry holds by now, so name, type and size or link must be set before.
		archive_write_header(out, entry);
		if (!link)
			archive_write_data(out, text.data(), text.size());
		archive_entry_free(entry);
	}
	// Closes the archive too, which writes the directory at its end; until then the file is no
	// complete zip.
	archive_write_free(out);
	return path;
}

struct Update : testing::Test
{
	TemporaryFolder folder;

	Update()
	{
		write(folder.path + "/shipped/data/a.json", "shipped a");
		write(folder.path + "/shipped/data/b.json", "shipped b");
		VogFileUtils::setWritablePath(folder.path + "/own");
		VogFileUtils::setShipped({folder.path + "/shipped"}, "1.2.20");
	}

	std::string read(const std::string &name) { return contents(VogGetFullPath(name)); }

	std::string install(const std::string &version, const std::vector<std::pair<std::string, std::string>> &files,
						const UpdateLimits &limits = {})
	{
		std::string archive = zip(folder.path + "/update.zip", files);
		std::string reason = installUpdate(archive, VogFileUtils::getSDPath(), version, limits);
		// Done after a refusal as well, so that anything a refused update left behind would come
		// to light.
		VogFileUtils::useInstalledUpdate();
		return reason;
	}
};

TEST_F(Update, LiesOverWhatWasShippedAndOverTheUpdateBefore)
{
	EXPECT_EQ(VogFileUtils::filesVersion(), "1.2.20");
	EXPECT_EQ(install("1.2.21", {{"data/a.json", "a of 21"}, {"res/c.png", "c of 21"}}), "");
	EXPECT_EQ(install("1.2.22", {{"data/a.json", "a of 22"}}), "");
	EXPECT_EQ(VogFileUtils::filesVersion(), "1.2.22");
	EXPECT_EQ(read("data/a.json"), "a of 22");
	EXPECT_EQ(read("data/b.json"), "shipped b");
	// Update 1.2.22 doesn't contain this file; it stays from 1.2.21, since updates of the same
	// client add up.
	EXPECT_EQ(read("res/c.png"), "c of 21");

	// A newer client brings newer files than the old updates.
	VogFileUtils::setShipped({folder.path + "/shipped"}, "1.3.0");
	EXPECT_EQ(VogFileUtils::filesVersion(), "1.3.0");
	EXPECT_EQ(read("data/a.json"), "shipped a");
	EXPECT_EQ(install("1.3.1", {{"data/b.json", "b of 31"}}), "");
	// The update to 1.3.1 doesn't bring back "a of 22": updates older than the shipped files no
	// longer count.
	EXPECT_EQ(read("data/a.json"), "shipped a");
	EXPECT_EQ(read("data/b.json"), "b of 31");
}

TEST_F(Update, IsRefusedWholeAndLeavesEverythingAsItWas)
{
	ASSERT_EQ(install("1.2.21", {{"data/a.json", "a of 21"}}), "");
	// Stands first in most archives below, so the refusal has to come although a proper file went
	// before.
	std::pair<std::string, std::string> good{"data/a.json", "a of 22"};
	UpdateLimits fewFiles, fewBytes;
	fewFiles.files = 1;
	// "a of 22" has just 7 bytes: it fits, and the single byte of the next file is one too many.
	fewBytes.unpacked = 7;

	EXPECT_NE(install("1.2.22", {good, {"../escaped.json", "x"}}), "");
	EXPECT_NE(install("1.2.22", {good, {"data/../../../escaped.json", "x"}}), "");
	EXPECT_NE(install("1.2.22", {good, {"/tmp/xinghe-escaped.json", "x"}}), "");
	EXPECT_NE(install("1.2.22", {good, {"link.json", "->/etc/hostname"}}), "");
	// The first entry is a link to a folder and the second a file below it; following the link
	// would write outside the update.
	EXPECT_NE(install("1.2.22", {{"data/sub.json", "->" + folder.path}, {"data/sub.json/escaped.json", "x"}}), "");
	EXPECT_NE(install("1.2.22", {good, {"plugin.so", "x"}}), "");
	EXPECT_NE(install("1.2.22", {good, {"data/b.json", "x"}}, fewFiles), "");
	EXPECT_NE(install("1.2.22", {good, {"data/b.json", "x"}}, fewBytes), "");
	EXPECT_NE(install("1.2.22", {}), "");
	// The archive is fine here; the version alone is the reason.
	EXPECT_NE(install("../1.2.22", {good}), "");
	// A zip entry starts with 30 fixed bytes, then its name, here 11 long. 40 bytes end within
	// that name, and the directory at the end is gone.
	write(folder.path + "/cut.zip", contents(zip(folder.path + "/whole.zip", {good})).substr(0, 40));
	EXPECT_NE(installUpdate(folder.path + "/cut.zip", VogFileUtils::getSDPath(), "1.2.22"), "");

	VogFileUtils::useInstalledUpdate();
	EXPECT_EQ(VogFileUtils::filesVersion(), "1.2.21");
	EXPECT_EQ(read("data/a.json"), "a of 21");
	// Every file meant to get out has "escaped" in its name, so one search finds it wherever it
	// landed in the folder. The absolute path needs the check below.
	for (const auto &entry : std::filesystem::recursive_directory_iterator(folder.path))
		EXPECT_EQ(entry.path().string().find("escaped"), std::string::npos) << entry.path();
	EXPECT_FALSE(std::filesystem::exists("/tmp/xinghe-escaped.json"));
}

TEST_F(Update, IsFetchedInstalledAndReported)
{
	std::string archive = contents(zip(folder.path + "/new.zip", {{"data/a.json", "a of 21"}}));
	Loopback server(serveHttp([&](const std::string &path) {
		return path == "/version" ? "1.2.21#1K" : path == "/1.2.21.zip" ? archive : path == "/upToDate" ? "" : "404";
	}));
	UpdateDownloader &downloader = UpdateDownloader::GetInstance();
	Owner owner;
	std::vector<UpdateEvent> heard, silenced;
	auto last = [&](UpdateEvent::Kind kind) { return !heard.empty() && heard.back().kind == kind; };

	downloader.open(owner, [&](auto &event) { silenced.push_back(event); });
	downloader.getVersionInfo(server.address() + "/version");
	// Takes the place of the first listener while its request may still be running; that answer
	// must not reach `silenced`.
	downloader.open(owner, [&](auto &event) { heard.push_back(event); });
	downloader.getVersionInfo(server.address() + "/version");
	ASSERT_TRUE(comes([&] { return last(UpdateEvent::VersionInfo); }));
	EXPECT_EQ(heard.back().body, "1.2.21#1K");

	// The server has no such file and sends 404, which must end in an error and leave the
	// downloader fit for the next try.
	downloader.update(server.address() + "/1.2.99.zip", VogFileUtils::getSDPath());
	ASSERT_TRUE(comes([&] { return last(UpdateEvent::Error); }));
	downloader.update(server.address() + "/1.2.21.zip", VogFileUtils::getSDPath());
	ASSERT_TRUE(comes([&] { return last(UpdateEvent::Succeeded); }));
	EXPECT_EQ(heard[heard.size() - 2].kind, UpdateEvent::Progress);
	// The last progress before success has counted the whole archive.
	EXPECT_EQ(heard[heard.size() - 2].done, int64_t(archive.size()));
	EXPECT_EQ(read("data/a.json"), "a of 21");

	downloader.getVersionInfo("http://updates.example/version");
	ASSERT_TRUE(comes([&] { return last(UpdateEvent::Error); }));
	downloader.getVersionInfo(server.address() + "/upToDate");
	ASSERT_TRUE(comes([&] { return last(UpdateEvent::VersionInfo); }));
	// An empty answer is still an answer, not an error.
	EXPECT_EQ(heard.back().body, "");
	EXPECT_TRUE(silenced.empty());
	// The downloader outlives this test, but the lists its listener writes to don't.
	downloader.close();
}

TEST(UpdateDownloader, TrustsOnlySafeWays)
{
	EXPECT_TRUE(UpdateDownloader::trusts("https://updates.example/version"));
	EXPECT_TRUE(UpdateDownloader::trusts("http://127.0.0.1:8080/version"));
	EXPECT_FALSE(UpdateDownloader::trusts("http://updates.example/version"));
	// The host must match as a whole; this one merely begins like the local address.
	EXPECT_FALSE(UpdateDownloader::trusts("http://127.0.0.1.updates.example/version"));
	// What stands before "@" is a user name and password, so the host is updates.example.
	EXPECT_FALSE(UpdateDownloader::trusts("http://localhost:x@updates.example/version"));
	EXPECT_FALSE(UpdateDownloader::trusts("file:///tmp/version"));
}
}
