/*
 * Finds assets by type and path, makes them from files or by code, and keeps them in a table so
 * that the next load of the same pair gets the same object. The table is asked first, then the
 * files, and a maker only when no file exists. A file is handled in two steps: a reader works on
 * the bytes, and the Finish it returns makes the asset. In a background load a worker does the
 * first step without touching the table, and Later is handed the second, which does.
 */
#include "engine/resources/Assets.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <filesystem>
#include <map>
#include <utility>

#include "engine/core/Later.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

struct Kind {
    std::string ending;
    Assets::SlowReader read;
};

// Kinds enter themselves before main, and folders are set once by the program, so neither belongs to a run.
std::map<std::type_index, std::vector<Kind>>& Kinds() {
    // Never deleted, so it can be used by registrations before main in whatever order they run,
    // and still while the program ends.
    static auto* kinds = new std::map<std::type_index, std::vector<Kind>>;
    return *kinds;
}
using Maker = std::shared_ptr<Asset> (*)(std::string_view);
std::map<std::type_index, Maker>& Makers() {
    static auto* makers = new std::map<std::type_index, Maker>;
    return *makers;
}
std::vector<std::string>& Folders() {
    static auto* folders = new std::vector<std::string>;
    return *folders;
}

using Key = std::pair<std::type_index, std::string>;
// Holds a strong reference to each asset, so an asset stays after its last user lets go, until it
// is unloaded.
struct Loaded {
    std::map<Key, std::shared_ptr<Asset>> assets;
    std::map<int, std::shared_ptr<AssetRequest>> requests;  // workers know a request only by its number
    int requestsMade = 0;
    bool unloadAsked = false;
};
PerRun<Loaded> loaded;

// With as few calls to the system as can be: a park opens with more than a hundred tables.
std::optional<std::string> ReadWhole(const std::string& file) {
    const int opened = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    if (opened < 0 && (errno == ENOENT || errno == ENOTDIR)) return std::nullopt;
    struct stat facts {};
    // A folder counts as missing, without an error line. After any other failed open, facts is
    // still zero and the error below is logged. An empty file is a valid result: zero bytes.
    const bool isOther = opened >= 0 && fstat(opened, &facts) == 0 && !S_ISREG(facts.st_mode);  // a folder
    std::string bytes(isOther ? 0 : static_cast<size_t>(facts.st_size), 0);                     // at once, since fonts are large
    const bool isRead = opened >= 0 && !isOther && read(opened, bytes.data(), bytes.size()) == facts.st_size;
    if (opened >= 0) close(opened);
    if (isRead) return bytes;
    if (!isOther) LogError("the asset file " + file + " can't be read");
    return std::nullopt;
}

// Closed: also run by workers, so it takes the folders by value.
std::optional<std::string> Find(const std::vector<std::string>& folders, const std::string& pathWithEnding) {
    // The first folder that yields the file wins; one that can't be read is logged and the next
    // folder is tried.
    for (const std::string& folder : folders)
        if (auto bytes = ReadWhole(folder + "/" + pathWithEnding)) return bytes;
    return std::nullopt;
}

// True means refused, so callers stop on it.
bool Refuse(std::string_view path) {
    if (IsSafePath(path)) return false;
    LogError("the asset path \"" + std::string(path) + "\" is refused");
    return true;
}

// What is left to do for an asset once its file was read; none when there is no file.
Assets::Finish ReadAnyKind(const std::vector<std::string>& folders, const std::vector<Kind>& kinds, const std::string& path) {
    const auto readFile = [&](const std::string& pathWithEnding) { return Find(folders, pathWithEnding); };
    // Endings go before folders: if ".a" was registered before ".b", x.a in the last folder beats
    // x.b in the first.
    for (const Kind& kind : kinds)
        if (auto bytes = readFile(path + kind.ending)) {
            // Stays in place if the reader fails inside Guarded. Being a callable that answers
            // null, it differs from the empty Finish for "no file", so no maker steps in for a
            // broken file.
            Assets::Finish finish = [] { return nullptr; };  // it is there, but broken
            Guarded("reading the asset " + path, [&] { finish = kind.read(path, std::move(*bytes), readFile); });
            return finish;
        }
    return nullptr;
}

}  // namespace

std::shared_ptr<Asset> Assets::End(std::type_index type, std::string_view path, const Finish& finish) {
    std::shared_ptr<Asset> asset;
    Guarded("reading the asset " + std::string(path), [&] { asset = finish(); });
    return Keep(type, path, std::move(asset));
}

// A null asset is not entered, so a later load of that path tries again.
std::shared_ptr<Asset> Assets::Keep(std::type_index type, std::string_view path, std::shared_ptr<Asset> asset) {
    if (!asset) return nullptr;
    asset->path = path;
    return loaded->assets[{type, std::string(path)}] = asset;
}

std::shared_ptr<Asset> Assets::Load(std::type_index type, std::string_view path) {
    const auto known = loaded->assets.find({type, std::string(path)});
    if (known != loaded->assets.end()) return known->second;
    if (path.empty() || Refuse(path)) return nullptr;
    if (const Finish finish = ReadAnyKind(Folders(), Kinds()[type], std::string(path))) return End(type, path, finish);
    const auto maker = Makers().find(type);
    return maker == Makers().end() ? nullptr : Keep(type, path, maker->second(path));
}

// The request is held in the table until it is finished, even if the caller drops it.
std::shared_ptr<AssetRequest> Assets::LoadInBackground(std::type_index type, std::string_view path) {
    auto request = engine::Make<AssetRequest>();
    const int number = ++loaded->requestsMade;
    loaded->requests[number] = request;
    const auto finish = [number](const std::function<std::shared_ptr<Asset>()>& make) {
        const auto node = loaded->requests.extract(number);
        if (node.empty()) return;  // asked for in a run that has ended
        node.mapped()->asset = make();
        node.mapped()->done = true;
    };
    const bool known = loaded->assets.contains({type, std::string(path)});
    if (known || path.empty() || Refuse(path)) {
        // Put off even when the answer is known, so that the request is finished in one way for
        // all cases.
        Later([=, path = std::string(path)] { finish([&] { return known ? Load(type, path) : nullptr; }); });
        return request;
    }
    // Folders are copied for the worker; the kinds go by reference, which holds because map
    // entries do not move and kinds are entered before main.
    Workers::Run([=, folders = Folders(), &kinds = Kinds()[type], path = std::string(path)] {
        Finish read = ReadAnyKind(folders, kinds, path);
        Later([=, read = std::move(read)] {
            // The asset may have been loaded while the worker read; then Load hands out that one
            // and the bytes are dropped. With no file, Load gets as far as the maker.
            finish([&] { return read && !loaded->assets.contains({type, path}) ? End(type, path, read) : Load(type, path); });
        });
    });
    return request;
}

std::optional<std::string> Assets::ReadFile(std::string_view pathWithEnding) {
    if (Refuse(pathWithEnding)) return std::nullopt;
    return Find(Folders(), std::string(pathWithEnding));
}

std::vector<std::string> Assets::List(std::string_view folder) {
    // The set sorts the names and merges a name found in several folders.
    std::set<std::string> names;
    if (!Refuse(folder))
        for (const std::string& root : Folders()) {
            std::error_code error;
            for (const auto& entry : std::filesystem::directory_iterator(root + "/" + std::string(folder), error))
                if (entry.is_regular_file(error)) names.insert(entry.path().filename().string());
        }
    return {names.begin(), names.end()};
}

bool Assets::RegisterMaker(std::type_index type, std::shared_ptr<Asset> (*make)(std::string_view)) {
    // The first maker of a type stays; a second is ignored and answered with false.
    return Makers().emplace(type, make).second;
}

bool Assets::Register(std::type_index type, std::string_view ending, SlowReader reader) {
    Kinds()[type].push_back({std::string(ending), std::move(reader)});
    return true;
}

void Assets::SetFolders(std::vector<std::string> folders) { Folders() = std::move(folders); }

void Assets::Unload(const std::shared_ptr<Asset>& asset) {
    // Compares the object and not the path, so it goes from every key it is under. Others who hold
    // it keep it alive.
    std::erase_if(loaded->assets, [&](const auto& entry) { return entry.second == asset; });
}

void Assets::UnloadUnused() { loaded->unloadAsked = true; }

// A use count of 1 means that only the table holds the asset. Plain pointers and weak ones do not
// keep it loaded.
void Assets::FinishUnloading() {
    if (!std::exchange(loaded->unloadAsked, false)) return;
    // One may be held by another only, so it takes as many rounds as they hang on each other.
    while (std::erase_if(loaded->assets, [](const auto& entry) { return entry.second.use_count() == 1; })) {
        FreeRetired();
    }
}

}  // namespace engine
