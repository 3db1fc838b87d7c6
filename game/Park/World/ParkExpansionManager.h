#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/Point.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/World/ParkExpansionData.h"
#include "game/Park/World/ParkExpansionManagerSaveData.h"

namespace Kelvane::Orvo {

class FenceManager;
class IGameDataProvider;
class ParkExpansion;
class World;
enum class CurrencyTypeEnum : int32_t;

// The land of the open park, in squares of 16 by 16 tiles, and which of it the player has bought. Sets the locks of the tiles and the
// fences around what is owned.
class ParkExpansionManager final : public engine::Object, public Manager<ParkExpansionManager, Lifetime::Park> {
public:
    // Whether the device has the memory for all land that was bought in the main park.
    static bool MatchesMemoryRequirements();
    // The rows of what a main park's record says was bought.
    static std::vector<ParkExpansionData> GetUnlockedExpansions(IGameDataProvider& dataProvider,
                                                                const ParkExpansionManagerSaveData& record);

    // Makes the one of the open park, in place of the one before, and lays the squares over its world as the record says.
    // Challenges have none.
    static void SetupExpansionManager(World& world);
    // Once all that was built is there: whoever has built on land owns it. Then the rest is locked, and gets its signs to buy it.
    void CheckParkExpansionsOwnership();
    void Dispose();

    const std::vector<engine::Ref<ParkExpansion>>& GetParkExpansions() const { return parkExpansions; }
    const std::vector<ParkExpansionSaveData>& UnknownLand() const { return unknownLand; }
    int32_t CountUnlockedParkExpansions() const;
    uint64_t GetParkExpansionsValue() const;  // of what is owned

    void BuyParkExpansion(ParkExpansion& parkExpansion, CurrencyTypeEnum currencyType);  // it was paid for
    void SaveExpansions(engine::Callback<> onSuccess = {}, engine::Callback<> onFailure = {});

    void TintParkExpansions(const engine::Color& tintColor);  // signs and fences
    void RemoveParkExpansionsTint();
    void TintParkFences(const engine::Color& colorToTint);
    void RemoveParkFencesTint();

    bool IsExpansionLockedAtCoordinates(Point expansionCoordinates) const;  // of a square
    static Point GetExpansionGridCoordinateFromParkTileIndexes(Point tile) { return {tile.x / 16, tile.y / 16}; }

private:
    void Initialize(IGameDataProvider& dataProvider, World& world, const ParkExpansionManagerSaveData* record);
    ParkExpansion* FindAt(Point unit) const;
    void Unlock(ParkExpansion& expansion);  // with its fences
    void UpdatePlayerInfo() const;

    engine::Ref<World> world;
    engine::Ref<engine::SceneObject> parkExpansionsParent;
    std::vector<engine::Ref<ParkExpansion>> parkExpansions;  // in the order of the record
    std::vector<ParkExpansionSaveData> unknownLand;          // that today's table lacks: kept for the record
    std::shared_ptr<FenceManager> fenceManager;
};

}  // namespace Kelvane::Orvo
