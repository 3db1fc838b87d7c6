#pragma once
#include <cstdint>
#include <string>

#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class World;

// A park's ground: what each tile is, in texts of one character a tile. Tile (x, y) is character x * worldHeightSize + y.
struct WorldSaveData final : SaveData<Whose::EachPark, World, WorldSaveData> {
    REFLECTED;
    static constexpr int32_t asciiCodeOf0 = 48;
    static constexpr char IsNotWalkableChar = '0', IsWalkableAndHasNoGarbageChar = '1', IsWalkableAndHasGarbageLevel1Char = '2',
                          IsWalkableAndHasGarbageLevel2Char = '3', IsWalkableAndHasGarbageLevel3Char = '4';

    int32_t worldWidthSize = 0, worldHeightSize = 0;
    std::string worldBlockInfo;
    std::string worldBlockPathInfo, worldBlockFenceInfo;  // '0' plus the kind of path or fence; empty in files older than these kinds

    std::string SAVE_PATH() const override;

    WorldSaveData& CompileSaveData(World& world);
    void Save(engine::Callback<> = {}, engine::Callback<> = {}) override {}  // it is saved behind the park, by SaveWorld alone
    void SaveWorld(engine::Callback<> onSuccess = {}, engine::Callback<> onFail = {}) {
        ForceSave(std::move(onSuccess), std::move(onFail));
    }

    // Path kinds are written in the same way.
    static int32_t ConvertFenceIDCharToFenceIDInt(char32_t fenceIDChar) { return static_cast<int32_t>(fenceIDChar) - asciiCodeOf0; }

private:
    bool AfterRead();
};

}  // namespace Kelvane::Orvo
