/*
 * Tries up to two paths in the background. LoadAsync starts the next one; TryFlushing polls it
 * and, if it brought nothing, starts the one after by itself. A loaded asset goes into a map under
 * both paths, where TryLoad looks before it loads.
 */
#include "game/Core/PreloadRequest.h"

#include <unordered_map>

#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<std::unordered_map<std::string, std::shared_ptr<engine::Asset>>> preloadedDatas;
}

bool PreloadRequest::LoadAsync() {
    // Without this, the line below would go back to the first path once the second had failed.
    if (secondTry && lastTry == secondTry) return false;
    lastTry = lastTry == firstTry ? secondTry : firstTry;
    if (!lastTry) return false;
    request = load(*lastTry);
    return true;
}

bool PreloadRequest::TryFlushing() {
    if (!request) return true;
    if (!request->IsDone()) return false;
    const auto asset = Loaded();
    // A newly started load means more waiting, hence the negation.
    if (!asset) return !LoadAsync();
    if (firstTry) Keep(*firstTry, asset);
    if (secondTry) Keep(*secondTry, asset);
    return true;
}

std::shared_ptr<engine::Asset> PreloadRequest::Loaded() const {
    return request && request->IsDone() ? request->Get<engine::Asset>() : nullptr;
}
std::shared_ptr<engine::Asset> PreloadRequest::FindPreloaded(const std::string& name) {
    const auto found = preloadedDatas->find(name);
    return found == preloadedDatas->end() ? nullptr : found->second;
}
void PreloadRequest::Keep(const std::string& name, std::shared_ptr<engine::Asset> asset) { (*preloadedDatas)[name] = std::move(asset); }

}  // namespace Kelvane::Orvo
