/*
 * Keeps a tooltip with the influence's value over the entities that a RealInfluenceBrick
 * influences. UpdateDisplay compares them with entitiesWithTooltip, hides what is out of date and
 * creates only what is lacking, so it can be called repeatedly without doubling tooltips.
 * StopDisplay hides the rest and empties the list.
 */
#include "game/Park/Bricks/InfluenceTooltipDisplayBrick.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Bricks/RealInfluenceBrick.h"
#include "game/Park/Entities/InfluenceTooltipFactory.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<InfluenceTooltipDisplayBrick, InfluenceTooltipDisplayBrickData>();

InfluenceTooltipDisplayBrick::InfluenceTooltipDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                                           std::shared_ptr<const InfluenceTooltipDisplayBrickData> data)
    : DisplayBrick(entity, std::move(card)), data(std::move(data)) {}

void InfluenceTooltipDisplayBrick::UpdateDisplay() {
    const auto* const influence =
        dynamic_cast<RealInfluenceBrick*>(Entity().parkEntityConstruction->TryGetBrick(data->influenceBrickId, card->identificationName));
    const std::vector<ParkEntity*> influenced = influence ? influence->GetInfluencedEntities() : std::vector<ParkEntity*>{};
    // The predicate does the hiding too. With A and B listed and only B and C influenced, A is
    // hidden and dropped, B stays, and the loop below adds C.
    std::erase_if(entitiesWithTooltip, [&](const engine::Ref<ParkEntity>& entity) {
        if (entity && std::ranges::find(influenced, entity.Get()) != influenced.end()) return false;
        if (entity) InfluenceTooltipFactory::TryHideTooltip(*entity);
        return true;
    });
    // Also catches a missing influence, whose list is empty, so the pointer is not null from here
    // on.
    if (influenced.empty()) return;
    const int32_t value = influence->GetModifierValue();
    // Only durability is written as a time in minutes, and only if Localization exists; otherwise
    // the plain number is shown.
    const bool isTime = influence->GetStatToModify() == StatEnum::Durability && Localization::HasInstance();
    const std::string text = BaseCardData::GetStatModifierValueText(
        influence->GetModificationType(), isTime ? Localization::Instance()->StringFormatMinutes(value) : std::to_string(value));
    const auto icon = engine::Assets::Load<engine::Picture>(data->placementIndicatorIconPath);
    for (ParkEntity* const entity : influenced) {
        // The list grows within the loop, so an entity that occurs twice still gets one tooltip.
        if (std::ranges::find(entitiesWithTooltip, engine::Ref<ParkEntity>(entity)) != entitiesWithTooltip.end()) continue;
        InfluenceTooltipFactory::CreateDisplayTooltip(*entity, icon, text);
        entitiesWithTooltip.emplace_back(entity);
    }
}

void InfluenceTooltipDisplayBrick::StopDisplay() {
    for (const engine::Ref<ParkEntity>& entity : entitiesWithTooltip)
        if (entity) InfluenceTooltipFactory::TryHideTooltip(*entity);
    entitiesWithTooltip.clear();
}

}  // namespace Kelvane::Orvo
