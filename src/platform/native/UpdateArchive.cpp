/*
 * Builds a new version in a folder aside, then makes it the installed one by a rename and a marker
 * file that names it. `installUpdate` clears leftovers, links in the files of the version before,
 * and unpacks the archive over them. A Refusal or a file system error on the way ends in one
 * place, which removes the folder aside and returns the reason. `installedVersion` trusts the
 * marker only while the folder it names exists.
 */
#include "platform/native/UpdateArchive.h"

#include "platform/native/Background.h"
#include "platform/native/Files.h"

#include <archive.h>
#include <archive_entry.h>

#include <filesystem>
#include <fstream>
#include <memory>
#include <set>
#include <vector>

namespace fs = std::filesystem;

namespace {
// Says why an archive is refused.
struct Refusal
{
	std::string reason;
};

// The file that names the installed version.
const char *const marker = "version";

bool isDataOrArt(const fs::path &name)
{
	static const std::set<std::string> kinds = {".json", ".ExportJson", ".plist", ".txt", ".csv", ".png", ".jpg",
												".ccz",	 ".mp3",		".ogg",	  ".wav", ".ttf", ".otf"};
	return kinds.contains(name.extension());
}

// Starts the new version with the files of the one before it. They are the same files, not copies, so that this
// costs next to nothing; `unpack` takes a name away before it writes it.
void takeOver(const fs::path &before, const fs::path &now)
{
	// A folder comes before its contents here, so the target's parent exists by the time a file is
	// linked.
	for (const auto &entry : fs::recursive_directory_iterator(before)) {
		fs::path target = now / fs::relative(entry.path(), before);
		if (entry.is_directory()) {
			fs::create_directories(target);
			continue;
		}
		std::error_code unable;
		fs::create_hard_link(entry.path(), target, unable);
		// Where no link can be made, as across file systems, a real copy does; if that fails too,
		// it throws and the installation ends.
		if (unable)
			fs::copy_file(entry.path(), target);
	}
}

void unpack(const std::string &file, const fs::path &folder, const UpdateLimits &limits)
{
	// Freed by the pointer, since the refusals below leave by exception.
	std::unique_ptr<archive, int (*)(archive *)> source(archive_read_new(), archive_read_free);
	archive_read_support_format_zip_seekable(source.get());
	if (archive_read_open_filename(source.get(), file.c_str(), 1 << 16) != ARCHIVE_OK)
		throw Refusal{"not an archive"};

	int files = 0;
	int64_t unpacked = 0;
	std::vector<char> piece(1 << 16);
	archive_entry *entry;
	int state;
	while ((state = archive_read_next_header(source.get(), &entry)) == ARCHIVE_OK) {
		const char *written = archive_entry_pathname_utf8(entry);
		std::string name = written ? written : "";
		auto kind = archive_entry_filetype(entry);
		if (!staysBelow(name))
			throw Refusal{"a name that leads elsewhere: " + name};
		// Folders aren't taken from their own entries: each file makes its parents below.
		if (kind == AE_IFDIR)
			continue;
		if (kind != AE_IFREG || archive_entry_hardlink(entry) || archive_entry_symlink(entry))
			throw Refusal{"a link or device: " + name};
		if (!isDataOrArt(name))
			throw Refusal{"neither data nor art: " + name};
		if (runEnds())
			throw Refusal{"the client quits"};
		if (++files > limits.files)
			throw Refusal{"too many files"};

		fs::path target = folder / name;
		fs::create_directories(target.parent_path());
		// The name may be a hard link to a file of the installed version. Writing through it would
		// change that version too, so the link goes first and a new file is made.
		fs::remove(target);
		std::ofstream out(target, std::ios::binary);
		la_ssize_t length;
		while ((length = archive_read_data(source.get(), piece.data(), piece.size())) > 0) {
			// Counts the bytes that really come out, summed over all files, not the sizes the
			// archive claims.
			unpacked += length;
			if (unpacked > limits.unpacked)
				throw Refusal{"too large when unpacked"};
			out.write(piece.data(), length);
		}
		if (length < 0)
			throw Refusal{"damaged at " + name};
		// Buffered bytes may reach the disk only here, so a full disk can show this late.
		if (!out.flush())
			throw Refusal{"no room for " + name};
	}
	if (state != ARCHIVE_EOF)
		throw Refusal{"damaged"};
	if (files == 0)
		throw Refusal{"empty"};
}
}

std::string installUpdate(const std::string &archive, const std::string &folder, const std::string &version,
						  const UpdateLimits &limits)
{
	if (VogFileUtils::getVersionInteger(version) == 0)
		return "not a version: " + version;
	std::string before = installedVersion(folder);
	if (version == before)
		return "";
	fs::path place = folder, aside = place / "unpacking";
	std::string reason;
	try {
		fs::create_directories(place);
		// Clears older versions and an "unpacking" left by an interrupted run. The installed
		// version stays, as `takeOver` needs it.
		for (const auto &entry : fs::directory_iterator(place))
			if (entry.is_directory() && entry.path().filename() != before)
				fs::remove_all(entry.path());

		fs::create_directories(aside);
		if (!before.empty())
			takeOver(place / before, aside);
		unpack(archive, aside, limits);
		// The marker is written after the rename, so it doesn't name a folder that isn't complete
		// yet.
		fs::rename(aside, place / version);
		return VogFileUtils::saveOutputstreamToFile(place / marker, ByteWriter().s(version)) ? "" : "no room for it";
	} catch (const Refusal &refusal) {
		reason = refusal.reason;
	} catch (const fs::filesystem_error &fault) {
		reason = fault.what();
	}
	std::error_code ignored;
	// The error code keeps a failed clean-up from throwing and hiding the reason.
	fs::remove_all(aside, ignored);
	return reason;
}

std::string installedVersion(const std::string &folder)
{
	auto in = VogFileUtils::loadOutputstreamToFile(fs::path(folder) / marker);
	std::string version = in ? in->s() : "";
	std::error_code ignored;
	bool stands = VogFileUtils::getVersionInteger(version) > 0 && fs::is_directory(fs::path(folder) / version, ignored);
	return stands ? version : "";
}

void forgetUpdate(const std::string &folder)
{
	std::error_code ignored;
	fs::remove(fs::path(folder) / marker, ignored);
}
