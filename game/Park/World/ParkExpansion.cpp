/*
 * Runs one square of 16 by 16 tiles, from its sale to its handover. InitializeParkExpansion comes
 * first, as the other methods work from the world, row and grid place it stores. A locked square
 * then gets a collider, a sign and wild plants; the purchase tests read its row, the account and
 * the locks of the tiles. A purchase passes through ParkExpansionManager, which comes back to
 * SetParkExpansionUnlocked to free the tiles and hide the object.
 */
#include "game/Park/World/ParkExpansion.h"

#include "engine/physics/Collider.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/World/GroundPictures.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"

REFLECT(Kelvane::Orvo::ParkExpansion)

namespace Kelvane::Orvo {

static constexpr float TINT = 0.65f;

void ParkExpansion::InitializeParkExpansion(World& ground, const ParkExpansionData& row, Point unit, bool locked) {
    world = &ground;
    data = row;
    // BottomLeft is worked out from this, so it must be set before the position below: unit (2, 1)
    // starts at tile (32, 16).
    positionOnUnitGrid = unit;
    isLocked = locked;
    // From the first tile to the middle of 16 it is 7.5 tiles, not 8, as the way from the first to
    // the last is 15.
    constexpr float TO_MIDDLE = (SIDE - 1) / 2.0f * ParkConstants::PARK_TILE_SIZE;
    Host().SetPosition(ground.GetPositionFromBlockIndex(BottomLeft()) + engine::Vector3(TO_MIDDLE, 0, TO_MIDDLE));
    Host().SetActive(locked);
    if (locked) SetUpForSale();
}

// A tap anywhere on it asks for it. The trees around the sign are always the same.
void ParkExpansion::SetUpForSale() {
    // The collider spans the whole square because the object stands in its middle, not at its
    // corner.
    constexpr float WIDTH = SIDE * ParkConstants::PARK_TILE_SIZE;
    Host().Add<engine::BoxCollider>().size = {WIDTH, 1, WIDTH};
    const bool isWaterPark = SystemManager::IsPlayingWaterPark();
    if (const auto sign = engine::Assets::Load<engine::Template>(isWaterPark ? "Models/Land_ForSaleWP" : "Models/Land_ForSale"))
        sign->Instantiate(&Host()).SetLocalScale(engine::Vector3(2.2f));
    static constexpr const char *PLANTS[] = {"Land_Thicket", "Land_Thicket", "Bush",        "Tree_Pine",
                                             "Land_Rocks",   "Tree_Poplar",  "Prop_OakTree"},
                                *IN_WATER[] = {"Land_Reeds", "Land_Reeds", "Land_Reeds", "Land_Islet",
                                               "Land_Reeds", "Land_Buoy",  "Land_Islet"};
    static_assert(std::size(PLANTS) == std::size(IN_WATER));
    const Point corner = BottomLeft();
    for (int32_t x = corner.x; x < corner.x + SIDE; ++x)
        for (int32_t y = corner.y; y < corner.y + SIDE; ++y) {
            // Keeps 5 by 7 tiles free for the sign: columns 6 to 10 and rows 3 to 9, counted from
            // the corner.
            const bool isAtSign = std::abs(x - corner.x - 8) < 3 && y - corner.y > 2 && y - corner.y < 10;
            // The last number differs with each use of Chance, so that one tile gets separate
            // values for whether, what, where, which way and how large.
            if (isAtSign || Chance(x, y, 41) > 0.11f) continue;
            // Seven kinds: 0.5 gives 3.5, cut to 3, a pine or in the water park an islet. Chance
            // must stay below 1, or the index runs past the table. Names listed more than once
            // come up more often.
            const auto kind = static_cast<size_t>(Chance(x, y, 42) * std::size(PLANTS));
            const auto plant = engine::Assets::Load<engine::Template>(std::string("Models/") + (isWaterPark ? IN_WATER : PLANTS)[kind]);
            if (!plant) continue;
            engine::SceneObject& object = plant->Instantiate(&Host());
            // Moves the plant by -3 to 3 along both axes, so that the rows of tiles don't show;
            // 0.5 leaves it in place.
            object.SetPosition(world->GetPositionFromBlockIndex({x, y}) +
                               engine::Vector3(Chance(x, y, 43) * 6 - 3, 0, Chance(x, y, 44) * 6 - 3));
            object.SetEulerAngles({0, Chance(x, y, 45) * 360, 0});
            object.SetLocalScale(engine::Vector3(0.8f + 0.5f * Chance(x, y, 46)));
        }
}

engine::Vector3 ParkExpansion::GetMiddlePosition() const { return Host().Position(); }

// ---- Who may buy it

bool ParkExpansion::HasRequirement() const {
    // Land that asks for no feature passes even without the manager; land that asks for one is
    // refused without it.
    const auto requirements = RequirementPerFeatureManager::Instance();
    return data.accessControlFeature == GameFeatureEnum::None ||
           (requirements && requirements->MatchesMemoryRequirement(data.accessControlFeature));
}
bool ParkExpansion::IsRequiredLevelToBuy() const { return Account::GetPlayerLevel() >= data.pLevelRequired; }
bool ParkExpansion::HasAdjacentUnlockedArea() const {
    // Two opposite corner tiles are enough, as between them they touch all four sides. The answer
    // rests on the locks of the tiles, not on isLocked, so the tiles of locked land must be locked
    // before this is asked.
    const Point first = BottomLeft(), last = first + Point{SIDE - 1, SIDE - 1};
    const WorldBlock *const low = world->GetBlock(first), *const high = world->GetBlock(last);
    return (low && low->HasAnUnlockedNeighbor()) || (high && high->HasAnUnlockedNeighbor());
}
void ParkExpansion::CallBuyEventHandler(CurrencyTypeEnum currencyType) {
    if (ParkExpansionManager* const land = ParkExpansionManager::Instance()) land->BuyParkExpansion(*this, currencyType);
}

// ---- Its tiles

void ParkExpansion::ForEachBlock(bool lock) const {
    // Places where the world has no tile are passed over. Each tile is updated after its lock has
    // changed, so that it sees the new state.
    const Point corner = BottomLeft();
    for (int32_t x = corner.x; x < corner.x + SIDE; ++x)
        for (int32_t y = corner.y; y < corner.y + SIDE; ++y)
            if (WorldBlock* const block = world->GetBlock({x, y})) {
                lock ? block->Lock() : block->Unlock();
                block->UpdateParkTile();
            }
}
// The flag, the object and the tiles change here; the fences, the sign to buy it and the record
// are left to the manager. The object is hidden but stays in the manager's list, which counts and
// saves owned land too.
void ParkExpansion::SetParkExpansionUnlocked() {
    isLocked = false;
    Host().SetActive(false);
    ForEachBlock(false);
}
void ParkExpansion::SetParkExpansionWorldBlocksLocked() { ForEachBlock(true); }

// The highlight grows as the level falls: level 1 gives alpha 0, level 0.5 gives 0.325 and level 0
// the full 0.65.
void ParkExpansion::Tint(const engine::Color& color, float level) {
    for (auto* const renderer : Host().GetAllBelow<engine::MeshRenderer>()) renderer->SetHighlight(color.WithAlpha((1 - level) * TINT));
}

}  // namespace Kelvane::Orvo
