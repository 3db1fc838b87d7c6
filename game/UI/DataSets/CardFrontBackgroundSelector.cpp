/*
 * Finds the background of a card by going through a list of filters and taking the first that
 * fits. A filter looks at the card's own fields, at the rarity passed in and at the part of the
 * game being played. The order of the list is therefore its priority, and narrow filters must
 * stand before wide ones.
 */
#include "game/UI/DataSets/CardFrontBackgroundSelector.h"

#include "engine/render/Picture.h"
#include "engine/resources/DataAsset.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

REFLECT(CardFrontBackgroundSelector::BackgroundFilter, GameContext, CardType, SubCategory, Filter, Seasonal, Theme, Rarity)
REFLECT(CardFrontBackgroundSelector::BackgroundFilterWithSprite, Filter, BackgroundSprite)
REFLECT(CardFrontBackgroundSelector, FiltersList)
static const bool registered = engine::RegisterDataAsset<CardFrontBackgroundSelector>();

// A scenario is asked for first and so wins over the water park; the main park is what remains.
static GameContextEnum CurrentContext() {
    if (SystemManager::IsPlayingScenario()) return GameContextEnum::Scenarios;
    return SystemManager::IsPlayingWaterPark() ? GameContextEnum::WaterPark : GameContextEnum::MainPark;
}

bool CardFrontBackgroundSelector::BackgroundFilter::Matches(const BaseCardData& card, CardRarityEnum rarity) const {
    // A wanted value of 0 fits everything, so a filter with only a rarity set takes each card of
    // that rarity, in any context.
    const auto fits = [](auto wanted, auto value) { return static_cast<int>(wanted) == 0 || wanted == value; };
    return fits(GameContext, CurrentContext()) && fits(CardType, card.cardType) && fits(SubCategory, card.subCategory) &&
           fits(Filter, card.filter) && fits(Seasonal, card.seasonal) && fits(Theme, card.theme) && fits(Rarity, rarity);
}

std::shared_ptr<engine::Picture> CardFrontBackgroundSelector::GetSprite(const BaseCardData& card, CardRarityEnum rarity) const {
    for (const BackgroundFilterWithSprite& entry : FiltersList)
        if (entry.Filter.Matches(card, rarity)) return engine::Assets::Load<engine::Picture>(entry.BackgroundSprite);
    return nullptr;
}

}  // namespace Kelvane::Orvo
