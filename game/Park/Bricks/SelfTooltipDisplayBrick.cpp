/*
 * Shows one stat of the entity as a tooltip with an icon, both chosen by the data. Starting and
 * updating do the same work: they read the stat afresh, turn it into text and have the factory
 * create the tooltip. Stopping asks the factory to hide it.
 */
#include "game/Park/Bricks/SelfTooltipDisplayBrick.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Cardulum/Cards/StatDescriptions.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Entities/InfluenceTooltipFactory.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<SelfTooltipDisplayBrick, SelfTooltipDisplayBrickData>();

SelfTooltipDisplayBrick::SelfTooltipDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                                 std::shared_ptr<const SelfTooltipDisplayBrickData> data)
    : DisplayBrick(entity, std::move(card)), data(std::move(data)) {}

void SelfTooltipDisplayBrick::StartDisplay() { UpdateDisplay(); }

void SelfTooltipDisplayBrick::UpdateDisplay() {
    const int32_t value = Entity().GetStatValue(data->statToDisplay);
    std::string text;
    // Durability is written as a time in minutes, which needs the localization. Without an
    // instance it is shown like any other stat.
    if (data->statToDisplay == StatEnum::Durability && Localization::HasInstance()) {
        text = Localization::Instance()->StringFormatMinutes(value);
    } else {
        // If the stat has no description, a default one takes its place, as the text function is
        // given one in either case.
        const auto description = TryGetStatDescription(Entity(), data->statToDisplay);
        text = BaseCardData::GetStatValueText(static_cast<float>(value), false, ModificationTypeEnum::None,
                                              description ? *description : StatDescriptionData{});
    }
    InfluenceTooltipFactory::CreateDisplayTooltip(Entity(), engine::Assets::Load<engine::Picture>(data->placementIndicatorIconPath), text);
}

void SelfTooltipDisplayBrick::StopDisplay() { InfluenceTooltipFactory::TryHideTooltip(Entity()); }

}  // namespace Kelvane::Orvo
