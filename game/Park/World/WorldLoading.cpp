// How a park's ground comes to be, and what of it is kept.
#include <algorithm>

#include "game/AI/Pathfinder.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Park/Park.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/World/ParkCountry.h"
#include "game/Park/World/PathPropManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Park/World/WorldGround.h"
#include "game/Park/World/WorldSaveData.h"
#include "game/SaveManager/SaveManager.h"

namespace Kelvane::Orvo {

// The steps build on one another: the blocks must stand before LinkBlocks can look up neighbours,
// and the path finding is worked out from the finished, linked grid.
void World::Create() {
    worldBlocks.Setup(size.x, size.y);
    worldBlocks.Create();
    for (int32_t i = 0; i < worldBlocks.Length(); ++i) worldBlocks.Set(i, engine::Make<WorldBlock>(*this, worldBlocks.Coord(i)));
    LinkBlocks();
    pathfinder = engine::Make<Pathfinder>(size);
    FindAllPathFindingBlocks();
    RecalculatePathConnections();
}
void World::LinkBlocks() {
    for (int32_t i = 0; i < worldBlocks.Length(); ++i)
        for (int32_t d = 0; d < 8; ++d) {
            const auto direction = static_cast<CompassDirection>(d);
            WorldBlock& block = *worldBlocks.Get(i);
            // At the border the offset points outside the grid, so AddNeighbour is called there
            // too, with whatever GetBlock gives for such a point.
            block.AddNeighbour(direction, GetBlock(block.index + GetGridOffset(direction)));
        }
}

// A smaller park lies in the middle, against the row with the entrance. Each record goes there from its own width, since one of them may
// have been saved at the new one already.
static Point MiddleFor(const World& world, int32_t savedWidth) {
    // In a world 60 wide, a record 40 wide moves by (60 - 40) / 2 = 10 tiles in x, and one 39 wide
    // also by 10, as the half is dropped. A record wider than the world, or without a width, isn't
    // moved. Rows keep their number.
    return {savedWidth > 0 ? std::max(0, world.WorldWidthSize() - savedWidth) / 2 : 0, 0};
}
void World::RecalculateWorldSize(const WorldSaveData* world, const ParkSaveData* park) {
    // Cleared first, so that a refused record doesn't leave the offset of an earlier one behind.
    worldConvertOffset = {};
    // A missing record counts as 0 by 0, which passes as sound and leads to no offset.
    const auto sizeOf = [](const auto* record) { return record ? Point{record->worldWidthSize, record->worldHeightSize} : Point{}; };
    const Point ground = sizeOf(world), built = sizeOf(park);
    const auto isSound = [](Point p) { return p.x >= 0 && p.y >= 0; };
    if (!isSound(ground) || !isSound(built))
        return AnalyticsWrapper::SendGameError(GameErrorCode::Save,
                                               "The saved world has a size below 0: " + ground.ToString() + ", " + built.ToString());
    // Differing sizes are reported but don't stop the loading, since the ground and the park are
    // each moved by their own width.
    if (world && park && ground != built)
        AnalyticsWrapper::SendGameError(GameErrorCode::Save,
                                        "The saved world and park have other sizes: " + ground.ToString() + ", " + built.ToString());
    worldConvertOffset = MiddleFor(*this, built.x > 0 ? built.x : ground.x);  // the oldest records of parks don't tell their size
}

// The saved tiles go in before CreateParkGround gets the world, and the meadow material is asked
// for only once that task has ended. Without a record the blocks stay as Create left them.
// isLoaded is set last, so it isn't seen as true during the waits.
engine::Task<> World::Initialize(std::shared_ptr<const WorldSaveData> record) {
    if (record) LoadWorldBlocks(*record);
    co_await engine::NextFrame();
    worldGround = engine::Make<WorldGround>();
    auto ground = worldGround->CreateParkGround(*this);
    co_await ground;
    ParkCountry::Build(*this, worldGround->MaterialOf(GroundKind::Meadow));
    if (Park* const park = Park::Instance()) park->LoadParkSurroundingsObjectsAndRenderers();
    isLoaded = true;
}

// The loops run over the size of the record, not of the world; LoadBlock moves each tile and drops
// those that fall outside. The path finding is renewed once at the end rather than tile by tile.
void World::LoadWorldBlocks(const WorldSaveData& record) {
    for (int32_t x = 0; x < record.worldWidthSize; ++x)
        for (int32_t y = 0; y < record.worldHeightSize; ++y) LoadBlock(record, {x, y});
    FindAllPathFindingBlocks();
    RecalculatePathConnections();
}
void World::LoadBlock(const WorldSaveData& record, Point saved) {
    WorldBlock* const block = GetBlock(MiddleFor(*this, record.worldWidthSize) + saved);
    if (!block) return;  // the park was larger
    // The texts run column by column: with a height of 50, tile (2, 3) is character 2 * 50 + 3 =
    // 103. The place comes from the saved point, not from the moved one.
    const auto k = static_cast<size_t>(saved.x * record.worldHeightSize + saved.y);
    // '3' has the code 51 and gives 51 - 48 = 3. Where the text is empty or ends too early, the
    // tile takes the fallback instead.
    const auto idAt = [k](const std::string& text, int32_t otherwise) {
        return k < text.size() ? WorldSaveData::ConvertFenceIDCharToFenceIDInt(static_cast<char32_t>(text[k])) : otherwise;
    };
    const char kind = k < record.worldBlockInfo.size() ? record.worldBlockInfo[k] : WorldSaveData::IsNotWalkableChar;
    // The entrance becomes a path whatever its character says, so that an old or damaged record
    // can't close the park. Its kind of path is still read.
    if (block->IsParkEntranceTile()) {
        block->SetAsPath(idAt(record.worldBlockPathInfo, WorldBlock::FIRST_PATH_TYPE));
    } else if (kind >= WorldSaveData::IsWalkableAndHasNoGarbageChar && kind <= WorldSaveData::IsWalkableAndHasGarbageLevel3Char) {
        block->SetAsPath(idAt(record.worldBlockPathInfo, WorldBlock::FIRST_PATH_TYPE));
        // The characters follow each other by level: '3' - '1' is level 2.
        block->SetGarbageLevel(kind - WorldSaveData::IsWalkableAndHasNoGarbageChar);
    } else {
        // An unknown character is logged and the tile becomes grass, so one bad tile doesn't stop
        // the rest from loading.
        if (kind != WorldSaveData::IsNotWalkableChar)
            DebugTools::LogError("World : Tried to load a WorldBlock with invalid char {0}", std::string(1, kind));
        block->SetAsGrass();
        block->SetFence(idAt(record.worldBlockFenceInfo, Fence::NO_FENCE));
    }
}

// A corporation challenge uses its own file alone and doesn't fall back on the player's save, even
// if that file can't be read. Otherwise a save goes before the scenario's template. Null means
// that there is nothing to load, which Initialize accepts.
std::shared_ptr<WorldSaveData> World::RetrieveSaveData(bool isFriendly) {
    if (SystemManager::IsInCorpChallenge()) return LoadCorpChallengeWorld();
    const auto saved = WorldSaveData::LoadSaveData(isFriendly);
    return saved || !SystemManager::IsPlayingScenario() ? saved : LoadScenarioTemplate();
}
std::shared_ptr<WorldSaveData> World::LoadScenarioTemplate() {
    const auto text = SaveManager::Instance()->LoadScenarioTemplate("World");
    if (!text || text->empty()) return nullptr;
    const auto record = engine::Make<WorldSaveData>();
    if (record->FromJson(*text)) return record;
    DebugTools::LogError("[World-LoadWorld] - Could not read template for scenario");
    return nullptr;
}
std::shared_ptr<WorldSaveData> World::LoadCorpChallengeWorld() {
    const auto text = CorpChallengeService::LoadParkFile("World");
    const auto record = engine::Make<WorldSaveData>();
    return text && record->FromJson(*text) ? record : nullptr;
}

// Garbage is kept only where guests walk.
WorldSaveData& WorldSaveData::CompileSaveData(World& world) {
    // The texts are appended to, so they must be empty at the start, or tile (x, y) won't stand
    // where LoadBlock looks for it.
    worldWidthSize = world.WorldWidthSize();
    worldHeightSize = world.WorldHeightSize();
    const size_t tiles = static_cast<size_t>(worldWidthSize) * static_cast<size_t>(worldHeightSize);
    for (std::string* const text : {&worldBlockInfo, &worldBlockPathInfo, &worldBlockFenceInfo}) text->reserve(tiles);
    // x outside and y inside gives the order x * height + y that LoadBlock reads. Each tile adds
    // one character to each text, whatever it is, so that the three stay in step.
    for (int32_t x = 0; x < worldWidthSize; ++x)
        for (int32_t y = 0; y < worldHeightSize; ++y) {
            const WorldBlock& block = *world.GetBlock({x, y});
            // Level 2 is written as '1' + 2 = '3'. Levels must stay within 0 to 3, since LoadBlock
            // takes '1' to '4' as paths.
            worldBlockInfo.push_back(block.IsWalkablePath() ? static_cast<char>(IsWalkableAndHasNoGarbageChar + block.GetGarbageLevel())
                                                            : IsNotWalkableChar);
            // Kinds from 10 on go past the digits: 10 is written ':' and comes back as 58 - 48 =
            // 10. Above 79 the code no longer fits in the 7 bits that AfterRead demands.
            worldBlockPathInfo.push_back(static_cast<char>(asciiCodeOf0 + block.GetPathID()));
            // A negative id is raised to 0, so no character below '0' gets into the text.
            worldBlockFenceInfo.push_back(static_cast<char>(asciiCodeOf0 + std::max(0, block.GetFenceID())));
        }
    return *this;
}

// Either part may be missing: the props are made by the first PlacePathProps, the ground by
// Initialize.
void World::Dispose() {
    if (pathPropManager) pathPropManager->Dispose();
    if (worldGround) worldGround->Dispose();
    isLoaded = false;
}

void World::PlacePathProps() {
    // Made on first use, so whoever else touches the props must check for null.
    if (!pathPropManager) pathPropManager = engine::Make<PathPropManager>();
    pathPropManager->PlaceProps(*this);
    pathPropManager->SetPropsVisibility(true);
}
void World::SetPropsVisibility(bool isVisible) {
    if (pathPropManager) pathPropManager->SetPropsVisibility(isVisible);
}

}  // namespace Kelvane::Orvo
