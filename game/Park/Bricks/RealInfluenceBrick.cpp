/*
 * Keeps one shared stat modifier on the entities it reaches and records them in modifiedEntities.
 * Changes to the entity itself check everyone in that record again, then the entity, then whoever
 * the ReachMap finds in range; editor events check only the entity they are about. Both ways end
 * in UpdateModifierOf, which compares the record with ShouldModify and acts only where they
 * differ. Start registers for the events, and Dispose unregisters and takes the modifiers back.
 */
#include "game/Park/Bricks/RealInfluenceBrick.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Park/Bricks/BrickData.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Simulation/ReachMap.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<RealInfluenceBrick, InfluenceBrickData>();

RealInfluenceBrick::RealInfluenceBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                       std::shared_ptr<const InfluenceBrickData> data, std::shared_ptr<StatModifier> modifier)
    : Brick(entity, std::move(card)), data(std::move(data)), statModifier(std::move(modifier)) {
    const ConditionProvider* const provider = ConditionProvider::Instance();
    // Without a modifier or a provider both condition lists stay empty.
    if (!statModifier || !provider) return;
    andConditions = provider->GetConditions(statModifier->modifierStat->andConditionIds);
    orConditions = provider->GetConditions(statModifier->modifierStat->orConditionIds);
}

// ---- What its data says

StatEnum RealInfluenceBrick::GetInfluencingStat() const { return data->influencingStat; }
StatEnum RealInfluenceBrick::GetStatToModify() const { return statModifier ? statModifier->modifierStat->affectedStat : StatEnum::None; }
ModificationTypeEnum RealInfluenceBrick::GetModificationType() const {
    return statModifier ? statModifier->modifierStat->modificationType : ModificationTypeEnum::None;
}
const std::string& RealInfluenceBrick::GetModifierSprite() const {
    // The sprite is returned by reference, so the empty string has to outlive the call.
    static const std::string NONE;
    return statModifier ? statModifier->modifierStat->sprite : NONE;
}
bool RealInfluenceBrick::ShouldDisplayStat() const { return data->ShouldBeDisplayed(data->influencingStat); }
std::shared_ptr<const PlacementIndicatorData> RealInfluenceBrick::GetPlacementIndicator() const {
    std::shared_ptr<const PlacementIndicatorData> indicator;
    if (const CardDatabase* const cards = CardDatabase::Instance()) cards->TryGetPlacementIndicator(data->placementIndicatorId, indicator);
    return indicator;
}

int32_t RealInfluenceBrick::GetModifierValue() const {
    return statModifier ? ValueAtLevel(statModifier->modifierStat->level, statModifier->GetLevel()).value_or(0) : 0;
}
// No range and a range of 0 are different: without a range ShouldModify turns down every other
// entity, with 0 it still asks IsInRange. A negative stat counts as 0.
std::optional<int32_t> RealInfluenceBrick::TryGetRange() const {
    int32_t range = 0;
    if (data->rangeStat == StatEnum::None || !Entity().TryGetStatValue(data->rangeStat, range)) return {};
    return std::max(0, range);
}

// ---- Whom it reaches

std::vector<ParkEntity*> RealInfluenceBrick::GetInfluencedEntities() const {
    // Callers get a list of their own, without entities that are gone or disposed. The update
    // loops depend on this, because UpdateModifierOf changes modifiedEntities while they run.
    std::vector<ParkEntity*> influenced;
    for (const engine::Ref<ParkEntity>& entity : modifiedEntities)
        if (entity && !entity->IsDisposed()) influenced.push_back(entity.Get());
    return influenced;
}
std::vector<std::shared_ptr<ParkEntity>> RealInfluenceBrick::GetEntitiesOfSameInfluence() const {
    const Park* const park = Park::Instance();
    if (!park) return {};
    return park->GetFilteredEntities([this](const ParkEntity& entity) {
        const auto* const brick = entity.GetBrick<RealInfluenceBrick>();
        return brick && brick->GetInfluencingStat() == GetInfluencingStat();
    });
}
// An entity reached by several others is listed once for each of them. The brick can be used
// without a null check, since GetEntitiesOfSameInfluence lets through only entities that have one.
std::vector<ParkEntity*> RealInfluenceBrick::GetEntitiesInfluencedByOthers() const {
    std::vector<ParkEntity*> influenced;
    for (const auto& other : GetEntitiesOfSameInfluence())
        if (other.get() != &Entity())
            for (ParkEntity* const entity : other->GetBrick<RealInfluenceBrick>()->GetInfluencedEntities()) influenced.push_back(entity);
    return influenced;
}

// ---- Keeping them right

void RealInfluenceBrick::Start() {
    EventSystem::Register<ParkEditorEvent>(this);
    ConnectionToEntranceChanged();
}
void RealInfluenceBrick::ConnectionToEntranceChanged() {
    // When a required connection is lost, ShouldModify fails for everyone, so the update that
    // follows takes the modifier back.
    isActive = !data->requiresConnectionToEntrance || Entity().ConnectedToEntrance();
    UpdateModifiersOnEntitiesInRange();
}
void RealInfluenceBrick::CardUpgraded() { UpdateModifiersOnEntitiesInRange(); }
void RealInfluenceBrick::StatChanged(StatEnum stat) {
    // If the modifier changes the range stat itself, an update here could set off the next change
    // of that stat and go round in circles.
    if (stat == data->rangeStat && stat != GetStatToModify()) UpdateModifiersOnEntitiesInRange();
}
// In the hand it works as if it already stood there.
void RealInfluenceBrick::Moved() {
    // This can switch it on but not off; that is left to ConnectionToEntranceChanged and
    // RemoveModifiers.
    isActive |= Entity().IsEditingOrVisualizing();
    UpdateModifiersOnEntitiesInRange();
}
void RealInfluenceBrick::Dispose() {
    EventSystem::UnregisterFromAll(this);
    RemoveModifiers();
}

void RealInfluenceBrick::HandleEvent(const Event& gameEvent, const engine::Data& eventData) {
    const ParkEntity* const other = eventData.As<ParkEntity>();
    if (!other || other == &Entity()) return;
    if (gameEvent == ParkEditorEvent::EntityAdded || gameEvent == ParkEditorEvent::EntityPositionChanged ||
        gameEvent == ParkEditorEvent::EntityPositionCancelled)
        UpdateModifierOf(*eventData.As<ParkEntity>(), TryGetRange());
    // A removed entity is only struck from the record; its modifier is not taken off.
    if (gameEvent == ParkEditorEvent::EntityRemoved) std::erase(modifiedEntities, engine::Ref<ParkEntity>(eventData.As<ParkEntity>()));
}

bool RealInfluenceBrick::ShouldModify(const ParkEntity& entity, Range range) const {
    if (!isActive || !statModifier || entity.IsDisposed()) return false;
    // For the entity itself only canInfluenceSelf counts, even when there is no range.
    const bool isReached = &entity == &Entity() ? data->canInfluenceSelf : range && Entity().IsInRange(entity, *range);
    return isReached && Condition::AreConditionsMet(entity, andConditions, orConditions);
}

void RealInfluenceBrick::UpdateModifierOf(ParkEntity& entity, Range range) {
    const auto modified = std::ranges::find(modifiedEntities, engine::Ref<ParkEntity>(&entity));
    const bool isModified = modified != modifiedEntities.end(), shouldBe = ShouldModify(entity, range);
    // This keeps an entity from getting the same modifier twice, so checking it repeatedly does no
    // harm.
    if (isModified == shouldBe) return;
    if (shouldBe) {
        // The record changes before the modifier does, here and below. Should the stat change lead
        // back to this method for the same entity, it finds the record already up to date; the
        // iterator is also used up before anything else can alter the vector.
        modifiedEntities.emplace_back(&entity);
        entity.AddStatModifier(statModifier);
    } else {
        modifiedEntities.erase(modified);
        entity.RemoveStatModifier(*statModifier);
    }
}

void RealInfluenceBrick::UpdateModifiersOnEntitiesInRange() {
    const Range range = TryGetRange();
    for (ParkEntity* const entity : GetInfluencedEntities()) UpdateModifierOf(*entity, range);  // those that left its range
    // The entity is checked apart from the map, so that it can influence itself without a range.
    UpdateModifierOf(Entity(), range);
    const ReachMap* const map = ReachMap::Instance();
    // By now those who should lose the modifier have lost it, and nobody new can be reached.
    if (!isActive || !range || !map) return;
    for (ParkEntity* const entity : map->GetEntitiesInRange(Entity(), *range)) UpdateModifierOf(*entity, range);
}

void RealInfluenceBrick::RemoveModifiers() {
    // This has to come first: it makes ShouldModify refuse everyone, which turns each update below
    // into a removal.
    isActive = false;
    for (ParkEntity* const entity : GetInfluencedEntities()) UpdateModifierOf(*entity, {});
    // This drops what is left of entities that are gone or disposed, which the loop passes over.
    modifiedEntities.clear();
}

}  // namespace Kelvane::Orvo
