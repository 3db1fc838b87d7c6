/*
 * Lays the squares of land over the open park's world, keeps track of which are owned and passes
 * each change on to tiles, fences, markers and the record. SetupExpansionManager loads the record
 * and has Initialize join it with the table; CheckParkExpansionsOwnership must follow once the
 * entities stand. Purchases and that check share Unlock, which doesn't save, so its callers do.
 * Positions come in three counts: tiles of the world, tiles of the table, which may start further
 * left, and units of 16 tiles.
 */
#include "game/Park/World/ParkExpansionManager.h"

#include <algorithm>

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/FenceManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Shop/ShopBonusData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {
namespace {

// Widths in tiles: six squares for the main park, four for the others.
constexpr int32_t SIDE = ParkExpansion::SIDE, TABLE_WIDTH_OF_MAIN_PARK = 96, TABLE_WIDTH_OF_OTHERS = 64;

// The constant is there so that Add runs when the program starts. The first function sets the land
// up once the world is loaded, the second takes it down.
const bool isRegistered = ParkStartUp::Add(
    ParkStage::WorldLoaded, 10, Parks::All, [](ParkManager& park) { ParkExpansionManager::SetupExpansionManager(*park.GetWorld()); },
    [] {
        // A challenge makes no manager, so there may be none to dispose of.
        if (ParkExpansionManager* const land = ParkExpansionManager::Instance()) land->Dispose();
    });

// The table is made for the widest park; a smaller one lies in its middle.
int32_t ColumnsBeforeTable(const World& world) {
    // A main park 64 tiles wide gives (96 - 64) / 2 = 16: its column 0 is the table's column 16.
    const int32_t width = SystemManager::IsMainPark() ? TABLE_WIDTH_OF_MAIN_PARK : TABLE_WIDTH_OF_OTHERS;
    return (width - world.WorldWidthSize()) / 2;
}

// May return null, which Initialize takes as a park without a record.
std::shared_ptr<ParkExpansionManagerSaveData> LoadRecord(const World& world) {
    // The converter's record is used as it is, without the move to the world's width.
    if (SystemManager::IsIn(Parks::Preview)) return BigParkConverter::Instance()->GetParkExpansionManagerSaveData();
    const auto record = ParkExpansionManagerSaveData::LoadSaveData(SystemManager::IsVisitingFriendPark());
    // Must come before Initialize, which compares the saved corners with those of this world.
    if (record) record->MoveTo(world.WorldWidthSize() / SIDE);
    return record;
}

}  // namespace

// ---- The squares

bool ParkExpansionManager::MatchesMemoryRequirements() {
    const auto record = ParkExpansionManagerSaveData::LoadSaveData();
    const auto requirements = RequirementPerFeatureManager::Instance();
    // With no record or no manager to ask there is nothing to hold against the device, so it
    // passes.
    if (!record || !requirements) return true;
    const auto bought = GetUnlockedExpansions(SystemManager::Instance()->GameDataProvider(), *record);
    return std::ranges::all_of(bought, [&](const ParkExpansionData& row) {
        return row.accessControlFeature == GameFeatureEnum::None || requirements->MatchesMemoryRequirement(row.accessControlFeature);
    });
}
std::vector<ParkExpansionData> ParkExpansionManager::GetUnlockedExpansions(IGameDataProvider& dataProvider,
                                                                           const ParkExpansionManagerSaveData& record) {
    // The record doesn't hold the park's width, so the square furthest right stands for it, locked
    // ones included. With the last at column 48 the park is 64 wide and starts at (96 - 48 - 16) /
    // 2 = 16, so saved column 0 is the table's 16.
    int32_t lastColumn = 0;
    for (const ParkExpansionSaveData& land : record.parkExpansionSaveDatas) lastColumn = std::max(lastColumn, land.bottomLeftX);
    const int32_t before = (TABLE_WIDTH_OF_MAIN_PARK - lastColumn - SIDE) / 2;
    std::vector<ParkExpansionData> unlocked;
    for (const ParkExpansionData& row : dataProvider.GetInstances<ParkExpansionData>())
        if (std::ranges::any_of(record.parkExpansionSaveDatas, [&](const ParkExpansionSaveData& land) {
                return !land.isLocked && land.bottomLeftX + before == row.bottomLeftXIndex && land.bottomLeftY == row.bottomLeftYIndex;
            }))
            unlocked.push_back(row);
    return unlocked;
}

void ParkExpansionManager::SetupExpansionManager(World& world) {
    // Comes before the test for a challenge, so that land of the park before doesn't stay on
    // there. It also disposes of the markers' manager, so the new one is created after it.
    if (ParkExpansionManager* const before = Instance()) before->Dispose();
    if (SystemManager::IsInCorpChallenge()) return;
    ParkExpansionIconMarkerManager::Create();
    const auto record = LoadRecord(world);
    // Initialize gets a bare pointer and doesn't keep it; the record need only last for this call.
    Create()->Initialize(SystemManager::Instance()->GameDataProvider(), world, record.get());
}

void ParkExpansionManager::Initialize(IGameDataProvider& dataProvider, World& ground, const ParkExpansionManagerSaveData* record) {
    world = &ground;
    parkExpansionsParent = &engine::SceneObject::Create("ParkExpansions");
    const Point grid{ground.WorldWidthSize() / SIDE, ground.WorldHeightSize() / SIDE};
    // Fences ask back here for the lock of a unit. No squares exist yet, so the fences themselves
    // wait until the loop below has made them.
    fenceManager = engine::Make<FenceManager>(grid, [this](Point unit) { return IsExpansionLockedAtCoordinates(unit); });
    const int32_t first = ColumnsBeforeTable(ground);
    const auto rows = dataProvider.GetInstances<ParkExpansionData>();
    std::vector<Point> units;
    // The squares are made row by row from the lower left, whatever the order of the table. A unit
    // without a row gets no square, and of two rows for one unit the first counts.
    for (int32_t y = 0; y < grid.y; ++y)
        for (int32_t x = 0; x < grid.x; ++x)
            for (const ParkExpansionData& row : rows) {
                if (row.bottomLeftXIndex != SIDE * x + first || row.bottomLeftYIndex != SIDE * y) continue;
                // What the record says goes before the table; isLockedForNewPark decides just for
                // land the record doesn't know, or when there is no record.
                const std::optional<bool> saved = record ? record->IsLocked({SIDE * x, SIDE * y}) : std::nullopt;
                auto& expansion = engine::SceneObject::Create("ParkExpansion", parkExpansionsParent.Get()).Add<ParkExpansion>();
                expansion.InitializeParkExpansion(ground, row, {x, y}, saved.value_or(row.isLockedForNewPark));
                parkExpansions.emplace_back(&expansion);
                units.emplace_back(x, y);
                break;
            }
    // Saving writes the whole list anew, so land without a square here would be lost if it weren't
    // kept. FindAt needs the finished squares, so this follows the loop.
    if (record)
        std::ranges::copy_if(record->parkExpansionSaveDatas, std::back_inserter(unknownLand), [this](const auto& land) {
            return !FindAt({land.bottomLeftX / SIDE, land.bottomLeftY / SIDE});
        });
    fenceManager->AddOrRemoveFences(units);
    // A park without a record gets one at once, but a visit writes nothing for the friend's park.
    if (!record && !SystemManager::IsVisitingFriendPark()) SaveExpansions();
    // The player's info holds its own count of owned land; it is brought into line with the
    // squares when the two differ.
    if (SystemManager::IsPlayingMainPark() && PlayerBasicInfo::Instance()->totalOwnedParkExpansions != CountUnlockedParkExpansions())
        UpdatePlayerInfo();
}

// Goes by each tile under an entity, so one that stands across two squares unlocks both: tile (20,
// 5) belongs to unit (1, 0). Tiles are locked after this, when land that was built on is already
// owned.
void ParkExpansionManager::CheckParkExpansionsOwnership() {
    bool hasChanged = false;
    for (const auto& entity : Park::Instance()->GetParkEntities())
        for (const WorldBlock* const tile : world->GetTilesUnderneathEntity(*entity, entity->GetBoundPlacement().position))
            if (ParkExpansion* const land = FindAt(GetExpansionGridCoordinateFromParkTileIndexes(tile->index)); land && land->IsLocked()) {
                Unlock(*land);
                hasChanged = true;
            }
    // On a visit the unlocking above still shows, but tiles aren't locked, no markers are made and
    // nothing is saved.
    if (SystemManager::IsVisitingFriendPark()) return;
    for (const auto& expansion : parkExpansions)
        if (expansion->IsLocked()) expansion->SetParkExpansionWorldBlocksLocked();
    for (const auto& expansion : parkExpansions)  // each looks at its neighbours' tiles
        if (expansion->IsLocked()) ParkExpansionIconMarkerManager::Instance()->AddParkExpansionIconMarker(*expansion);
    // One save covers all that was unlocked above.
    if (hasChanged) SaveExpansions();
}

// The fences go first, as their question about locks reads the list cleared next. The squares hang
// below the parent and go with it.
void ParkExpansionManager::Dispose() {
    if (fenceManager) fenceManager->Dispose();
    parkExpansions.clear();
    if (parkExpansionsParent) parkExpansionsParent->Destroy();
    if (const auto signs = ParkExpansionIconMarkerManager::Instance()) signs->Dispose();
}

// ---- What is owned

ParkExpansion* ParkExpansionManager::FindAt(Point unit) const {
    // References whose square is gone are skipped. Callers must expect null, as a unit may have no
    // square.
    const auto found =
        std::ranges::find_if(parkExpansions, [unit](const auto& land) { return land && land->PositionOnUnitGrid() == unit; });
    return found == parkExpansions.end() ? nullptr : found->Get();
}
// A place without a square counts as not locked.
bool ParkExpansionManager::IsExpansionLockedAtCoordinates(Point expansionCoordinates) const {
    const ParkExpansion* const land = FindAt(expansionCoordinates);
    return land && land->IsLocked();
}
int32_t ParkExpansionManager::CountUnlockedParkExpansions() const {
    return static_cast<int32_t>(std::ranges::count_if(parkExpansions, [](const auto& land) { return !land->IsLocked(); }));
}
// Adds up the prices in coins or fame, not those in tickets. In the water park the sum is then
// converted: 5000 at an input of 10 and an output of 1 gives 500. Without a rate it stays as it
// is, and an input of 0 gives 0 instead of a division by zero.
uint64_t ParkExpansionManager::GetParkExpansionsValue() const {
    uint64_t sum = 0;
    for (const auto& land : parkExpansions)
        if (!land->IsLocked()) sum += land->CostToPurchase();
    if (!SystemManager::IsPlayingWaterPark()) return sum;
    const auto rate = SimulationParameters::GetCurrencyConverterData(CurrencyTypeEnum::Fame);
    return !rate ? sum : rate->inputValue == 0 ? 0 : sum * rate->outputValue / rate->inputValue;
}

// The square comes first, since the fences ask for its lock while they are laid anew. The list
// handed to them is just this one unit.
void ParkExpansionManager::Unlock(ParkExpansion& expansion) {
    expansion.SetParkExpansionUnlocked();
    const Point unit = expansion.PositionOnUnitGrid();
    fenceManager->AddOrRemoveFences({&unit, 1});
    if (const auto signs = ParkExpansionIconMarkerManager::Instance()) signs->RemoveParkExpansionIconMarker(expansion);
}

void ParkExpansionManager::BuyParkExpansion(ParkExpansion& parkExpansion, CurrencyTypeEnum currencyType) {
    // A second call for the same land ends here, before it could save, play or report anything
    // again.
    if (!parkExpansion.IsLocked()) return;
    Unlock(parkExpansion);
    // Both the record and the player's count read the locks, so they follow Unlock.
    SaveExpansions();
    UpdatePlayerInfo();
    SoundManager::Play(&SoundBank::NewLand);
    // Placed in the world and not under the square, whose object Unlock has just hidden.
    if (const auto leaves = engine::Assets::Load<engine::Template>("Effects/NewLandVFX"))
        leaves->Instantiate(parkExpansion.GetMiddlePosition());
    AnalyticsWrapper::SendEvent("parkExpansion", {{"parkExpansionId", parkExpansion.Id()},
                                                  {"parkExpPlayerlevel", Account::GetPlayerLevel()},
                                                  {"parkExpansionCurrencyType", currencyType},
                                                  {"parkExpansionParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    EventSystem::Dispatch<ObjectiveEnum::Expand>();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
    // The tiles freed here may make neighbouring squares purchasable, so the markers that are left
    // are looked at again.
    if (const auto signs = ParkExpansionIconMarkerManager::Instance()) signs->UpdateAllParkExpansionIconMarkerBubbles();
}

// The count belongs to the main park; elsewhere it is left alone, or the squares of another park
// would replace it. The info is saved in either case.
void ParkExpansionManager::UpdatePlayerInfo() const {
    if (SystemManager::IsPlayingMainPark()) PlayerBasicInfo::Instance()->totalOwnedParkExpansions = CountUnlockedParkExpansions();
    PlayerBasicInfo::Instance()->Save(false);
}
void ParkExpansionManager::SaveExpansions(engine::Callback<> onSuccess, engine::Callback<> onFailure) {
    ParkExpansionManagerSaveData::CreateSaveDataObject(*this)->Save(std::move(onSuccess), std::move(onFailure));
}

// ---- Tints

void ParkExpansionManager::TintParkExpansions(const engine::Color& tintColor) {
    // Owned squares are hidden and need no tint. Level 0 is the strongest.
    for (const auto& land : parkExpansions)
        if (land->IsLocked()) land->Tint(tintColor, 0);
    TintParkFences(tintColor);
}
void ParkExpansionManager::RemoveParkExpansionsTint() {
    // Goes over owned squares too, so one bought while tinted doesn't keep its colour.
    for (const auto& land : parkExpansions) land->Tint(engine::Color::WHITE, 1);
    RemoveParkFencesTint();
}
void ParkExpansionManager::TintParkFences(const engine::Color& colorToTint) { fenceManager->TintFences(colorToTint); }
void ParkExpansionManager::RemoveParkFencesTint() { fenceManager->RemoveFencesTint(); }

}  // namespace Kelvane::Orvo
