#include "platform/native/Files.h"

#include "platform/base/Log.h"
#include "platform/native/UpdateArchive.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <sstream>

namespace fs = std::filesystem;

namespace {
std::string writableFolder, updateFolder, shippedVersion, updateVersion;
std::vector<std::string> shippedFolders;

std::string withSlash(std::string folder)
{
	if (!folder.ends_with('/'))
		folder += '/';
	return folder;
}

std::string usersFolder()
{
	if (const char *data = std::getenv("XDG_DATA_HOME"); data && *data == '/')
		return withSlash(data) + "xinghe/";
	const char *home = std::getenv("HOME");
	return withSlash(home && *home ? home : "/tmp") + ".local/share/xinghe/";
}

bool writeAll(int file, std::string_view bytes)
{
	while (!bytes.empty()) {
		ssize_t written = write(file, bytes.data(), bytes.size());
		if (written < 0)
			return false;
		bytes.remove_prefix(size_t(written));
	}
	return fsync(file) == 0;
}
}

std::string VogFileUtils::getWritablePath()
{
	if (writableFolder.empty())
		setWritablePath(usersFolder());
	return writableFolder;
}

void VogFileUtils::setWritablePath(const std::string &folder)
{
	writableFolder = withSlash(folder);
	std::error_code fault;
	fs::create_directories(writableFolder, fault);
	if (fault)
		logLine(writableFolder + ": " + fault.message());
	useInstalledUpdate();
}

std::string VogFileUtils::getSDPath() { return getWritablePath() + "update/"; }

bool VogFileUtils::saveOutputstreamToFile(const std::string &path, const ByteWriter &stream)
{
	std::string aside = path + ".new";
	int file = open(aside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
	bool written = file >= 0 && writeAll(file, stream.bytes);
	if (file >= 0)
		written = close(file) == 0 && written;
	if (written && std::rename(aside.c_str(), path.c_str()) == 0)
		return true;
	logLine(path + ": can't be written: " + std::strerror(errno));
	unlink(aside.c_str());
	return false;
}

std::optional<ByteReader> VogFileUtils::loadOutputstreamToFile(const std::string &path)
{
	std::ifstream file(path, std::ios::binary);
	std::ostringstream bytes;
	if (!file || !(bytes << file.rdbuf()))
		return {};
	return ByteReader(bytes.str());
}

int64_t VogFileUtils::getVersionInteger(std::string_view version)
{
	int64_t number = 0, piece = 0;
	int pieces = 1, digits = 0;
	for (char c : version) {
		if (c >= '0' && c <= '9' && digits < 4) {
			piece = piece * 10 + (c - '0');
			digits++;
		} else if (c == '.' && digits > 0 && pieces < 4) {
			number = number * 10000 + piece;
			piece = digits = 0;
			pieces++;
		} else {
			return 0;
		}
	}
	if (digits == 0)
		return 0;
	for (number = number * 10000 + piece; pieces < 4; pieces++)
		number *= 10000;
	return number;
}

void VogFileUtils::setShipped(std::vector<std::string> folders, const std::string &version)
{
	shippedFolders = std::move(folders);
	for (std::string &folder : shippedFolders)
		folder = withSlash(folder);
	shippedVersion = version;
	useInstalledUpdate();
}

void VogFileUtils::useInstalledUpdate()
{
	updateVersion = installedVersion(getSDPath());
	if (!updateVersion.empty() && getVersionInteger(updateVersion) <= getVersionInteger(shippedVersion)) {
		forgetUpdate(getSDPath());
		updateVersion.clear();
	}
	updateFolder = updateVersion.empty() ? "" : getSDPath() + updateVersion + "/";
}

std::string VogFileUtils::filesVersion() { return updateVersion.empty() ? shippedVersion : updateVersion; }

bool staysBelow(std::string_view name)
{
	if (name.empty() || name.front() == '/' || name.find('\\') != name.npos || name.find('\0') != name.npos)
		return false;
	for (const fs::path &part : fs::path(name))
		if (part == "..")
			return false;
	return true;
}

std::string VogGetFullPath(const std::string &name)
{
	if (!staysBelow(name))
		return "";
	std::error_code ignored;
	if (!updateFolder.empty() && fs::is_regular_file(updateFolder + name, ignored))
		return updateFolder + name;
	for (const std::string &folder : shippedFolders)
		if (fs::is_regular_file(folder + name, ignored))
			return folder + name;
	return "";
}
