#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

#include "engine/core/Task.h"
#include "engine/resources/Asset.h"

namespace engine {

// A load in the background. Done also when nothing was found; then there is no asset.
class AssetRequest : public Waitable {
public:
    bool IsDone() const override { return done; }
    template <class T>
    std::shared_ptr<T> Get() const {
        return std::dynamic_pointer_cast<T>(asset);
    }

private:
    friend class Assets;
    std::shared_ptr<Asset> asset;
    bool done = false;
};

// Assets by path and type: "/" separates, there is no file ending. A missing one is none, without an error line; a broken one is
// none with one. Paths that leave the asset folder are refused. The same path answers the same asset while it is loaded.
class Assets {
public:
    template <class T>
    static std::shared_ptr<T> Load(std::string_view path) {
        return std::dynamic_pointer_cast<T>(Load(typeid(T), path));
    }
    template <class T>
    static std::shared_ptr<AssetRequest> LoadInBackground(std::string_view path) {
        return LoadInBackground(typeid(T), path);
    }
    // The text of a file with its ending, e.g. a table. None when it is missing.
    static std::optional<std::string> ReadFile(std::string_view pathWithEnding);

    // The names of the files directly in an asset folder, with their endings, sorted.
    static std::vector<std::string> List(std::string_view folder);

    static void Unload(const std::shared_ptr<Asset>& asset);
    // After this frame's drawing, all that nobody refers to any more.
    static void UnloadUnused();
    static void FinishUnloading();  // called by the engine

    // A kind of asset says once how it is made from a file: Assets::Register<Picture>(".png", ReadPicture).
    using Reader = std::function<std::shared_ptr<Asset>(std::string_view path, std::string bytes)>;
    template <class T>
    static bool Register(std::string_view ending, Reader reader) {
        return RegisterSlow<T>(ending, [reader = std::move(reader)](const std::string& path, std::string bytes, const FileReader&) {
            return [=, bytes = std::move(bytes)]() mutable { return reader(path, std::move(bytes)); };
        });
    }
    // What takes long to make is made in two steps. The first is closed work on values, done by a worker when the asset is loaded in the
    // background; it may read further files. The second makes the asset of them.
    using FileReader = std::function<std::optional<std::string>(const std::string& pathWithEnding)>;
    using Finish = std::function<std::shared_ptr<Asset>()>;
    using SlowReader = std::function<Finish(const std::string& path, std::string bytes, const FileReader& readFile)>;
    template <class T>
    static bool RegisterSlow(std::string_view ending, SlowReader reader) {
        return Register(typeid(T), ending, std::move(reader));
    }
    // What has no file may be made by code: asked with the path, it answers none for one that it does not know.
    template <class T>
    static bool RegisterMaker(std::shared_ptr<Asset> (*make)(std::string_view path)) {
        return RegisterMaker(typeid(T), make);
    }
    // Folders looked through in order for each path: the game's own, then what the build adds (fonts).
    static void SetFolders(std::vector<std::string> folders);

    // By a type known at run time only.
    static std::shared_ptr<Asset> Load(std::type_index type, std::string_view path);

private:
    static std::shared_ptr<AssetRequest> LoadInBackground(std::type_index type, std::string_view path);
    static bool Register(std::type_index type, std::string_view ending, SlowReader reader);
    static bool RegisterMaker(std::type_index type, std::shared_ptr<Asset> (*make)(std::string_view path));
    static std::shared_ptr<Asset> Keep(std::type_index type, std::string_view path, std::shared_ptr<Asset> asset);
    static std::shared_ptr<Asset> End(std::type_index type, std::string_view path, const Finish& finish);
};

}  // namespace engine
