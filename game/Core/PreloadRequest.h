#pragma once
#include <optional>
#include <string>

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"

namespace Kelvane::Orvo {

// Loads a template, or an asset of another kind, ahead of its use, from a second path when the first has none. What was loaded stays for
// the run and is found under both paths from then on. Start it with LoadAsync and poll TryFlushing until it answers true, or take it at
// once with LoadNow.
class PreloadRequest {
public:
    std::optional<std::string> firstTry, secondTry;

    explicit PreloadRequest(std::string name) : firstTry(std::move(name)) {}
    PreloadRequest(std::string name, std::string otherwise) : firstTry(std::move(name)), secondTry(std::move(otherwise)) {}

    template <class T>
    static PreloadRequest Of(std::string name) {
        PreloadRequest request(std::move(name));
        request.load = &engine::Assets::LoadInBackground<T>;
        return request;
    }

    bool LoadAsync();    // the next path that was not tried; false when none is left
    bool TryFlushing();  // true once there is nothing left to wait for
    bool Success() const { return Loaded() != nullptr; }

    template <class T = engine::Template>
    std::shared_ptr<T> LoadNow() {
        if (!firstTry) return nullptr;
        lastTry = firstTry;
        std::shared_ptr<T> asset = TryLoad<T>(*firstTry);
        if (asset || !secondTry) return asset;
        lastTry = secondTry;
        return TryLoad<T>(*secondTry);
    }
    // None, without a load, when the path was loaded as an asset of another kind.
    template <class T = engine::Template>
    static std::shared_ptr<T> TryLoad(const std::string& name) {
        if (const auto known = FindPreloaded(name)) return std::dynamic_pointer_cast<T>(known);
        std::shared_ptr<T> asset = engine::Assets::Load<T>(name);
        if (asset) Keep(name, asset);
        return asset;
    }

private:
    std::shared_ptr<engine::Asset> Loaded() const;
    static std::shared_ptr<engine::Asset> FindPreloaded(const std::string& name);
    static void Keep(const std::string& name, std::shared_ptr<engine::Asset> asset);

    std::shared_ptr<engine::AssetRequest> (*load)(std::string_view path) = &engine::Assets::LoadInBackground<engine::Template>;
    std::optional<std::string> lastTry;
    std::shared_ptr<engine::AssetRequest> request;
};

}  // namespace Kelvane::Orvo
