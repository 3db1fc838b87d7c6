/*
 * Tints the entities that one RealInfluenceBrick reports and remembers them, so that the tints can
 * be taken off later. Each update starts afresh: it removes the old tints, colours the entities
 * influenced by others, and after them those influenced by this one.
 */
#include "game/Park/Bricks/InfluenceHighlightDisplayBrick.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<InfluenceHighlightDisplayBrick, InfluenceHighlightDisplayBrickData>();

static constexpr engine::Color INFLUENCED_RIDE_TINT_COLOR{0, 0.73f, 0.75f, 1}, INFLUENCED_TYPE_RIDE_TINT_COLOR{1, 1, 1, 1};
static constexpr float INFLUENCED_TYPE_RIDE_LEVEL = 0.6f;

InfluenceHighlightDisplayBrick::InfluenceHighlightDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                                               std::shared_ptr<const InfluenceHighlightDisplayBrickData> data)
    : DisplayBrick(entity, std::move(card)), data(std::move(data)) {}

void InfluenceHighlightDisplayBrick::UpdateDisplay() {
    // The brick is found by the id in the data together with the card's name. A missing brick, or
    // one of another class, gives null.
    const auto* const influence =
        dynamic_cast<RealInfluenceBrick*>(Entity().parkEntityConstruction->TryGetBrick(data->influenceBrickId, card->identificationName));
    // Comes before the null check, so old tints also go when the influence no longer exists.
    StopDisplay();
    if (!influence) return;
    for (ParkEntity* const entity : influence->GetEntitiesInfluencedByOthers()) {
        entity->Tint(INFLUENCED_TYPE_RIDE_TINT_COLOR, INFLUENCED_TYPE_RIDE_LEVEL);
        entitiesHighlightedByOthers.emplace_back(entity);
    }
    for (ParkEntity* const entity : influence->GetInfluencedEntities()) {  // its own colour covers the other one
        entity->Tint(INFLUENCED_RIDE_TINT_COLOR, 0.35f);
        entitiesHighlightedByOwner.emplace_back(entity);
    }
}

void InfluenceHighlightDisplayBrick::StopDisplay() {
    for (auto* const highlighted : {&entitiesHighlightedByOwner, &entitiesHighlightedByOthers}) {
        // A Ref may have become empty since the tint was laid, and then there is nothing to take
        // off.
        for (const engine::Ref<ParkEntity>& entity : *highlighted)
            if (entity) entity->RemoveTint();
        highlighted->clear();
    }
}

}  // namespace Kelvane::Orvo
