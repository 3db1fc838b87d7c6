#include "game/Park/World/WorldSaveData.h"

#include <algorithm>

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::WorldSaveData, worldWidthSize, worldHeightSize, worldBlockInfo, worldBlockPathInfo, worldBlockFenceInfo)

namespace Kelvane::Orvo {

static const PublicSaveFile isPublic(FILENAME_WORLD);

std::string WorldSaveData::SAVE_PATH() const { return FILENAME_WORLD; }

// Who loads the world takes its tiles by their place, so each text must hold them all, a byte for each.
bool WorldSaveData::AfterRead() {
    const int64_t tiles = worldWidthSize < 0 || worldHeightSize < 0 ? 0 : int64_t{worldWidthSize} * worldHeightSize;
    const auto fits = [&](const std::string& text) {
        return static_cast<int64_t>(text.size()) >= tiles && std::ranges::all_of(text, [](char c) { return c >= 0; });
    };
    return fits(worldBlockInfo) && (worldBlockPathInfo.empty() || fits(worldBlockPathInfo)) &&
           (worldBlockFenceInfo.empty() || fits(worldBlockFenceInfo));
}

}  // namespace Kelvane::Orvo
