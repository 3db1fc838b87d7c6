#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "game/Cardulum/Cards/ConditionProvider.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

class StatModifier;
struct InfluenceBrickData;
enum class ModificationTypeEnum : int32_t;

// Lays a stat modifier from the tables on all entities in range that fit its conditions, and keeps them right: whoever comes gets it,
// whoever goes loses it. In the hand it already works, so that the player sees what it will do.
class RealInfluenceBrick final : public Brick, public IEventObserver {
public:
    static constexpr BrickType TYPE{240};
    RealInfluenceBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card, std::shared_ptr<const InfluenceBrickData> data,
                       std::shared_ptr<StatModifier> modifier);

    // What its data says
    StatEnum GetInfluencingStat() const;  // by which it is known
    StatEnum GetStatToModify() const;
    ModificationTypeEnum GetModificationType() const;
    const std::string& GetModifierSprite() const;
    bool ShouldDisplayStat() const;

    int32_t GetModifierValue() const;            // at its card's level
    std::optional<int32_t> TryGetRange() const;  // in tiles; none reaches only the entity itself
    std::vector<ParkEntity*> GetInfluencedEntities() const;
    std::vector<std::shared_ptr<ParkEntity>> GetEntitiesOfSameInfluence() const;  // that show the same stat, with this one
    std::vector<ParkEntity*> GetEntitiesInfluencedByOthers() const;               // of these

    void Start() override;
    void ConnectionToEntranceChanged() override;
    void Moved() override;
    void StatChanged(StatEnum stat) override;
    void CardUpgraded() override;
    void Dispose() override;
    std::shared_ptr<const PlacementIndicatorData> GetPlacementIndicator() const override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // other entities come, move and go

private:
    using Range = std::optional<int32_t>;
    bool ShouldModify(const ParkEntity& entity, Range range) const;
    void UpdateModifierOf(ParkEntity& entity, Range range);
    void UpdateModifiersOnEntitiesInRange();
    void RemoveModifiers();

    const std::shared_ptr<const InfluenceBrickData> data;
    const std::shared_ptr<StatModifier> statModifier;
    Condition::List andConditions, orConditions;
    std::vector<engine::Ref<ParkEntity>> modifiedEntities;
    bool isActive = false;
};

}  // namespace Kelvane::Orvo
