/*
 * Picks the warning that explains why a card, or a part of the build menu, cannot be used for the
 * landmark mode the park is in. The public functions work out one text key for the trading fair,
 * one for the heliport and one for a corporation's request. Tell then reads the park's state and
 * shows the one that fits. Nothing is stored between calls, so the park must still be in the
 * landmark's mode when they are called.
 */
#include "game/Park/Landmarks/LandmarkErrorUtils.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Corporations/CorporationManager.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {
namespace {

// Shown in any other park state, and also within the three modes wherever there is no better
// reason.
constexpr const char* NO_ITEM = "view__park_editor__error__no_items";

// For the trading fair, the heliport and a corporation's request; elsewhere there is simply nothing.
void Tell(const char* fair, const char* heliport, const char* corporation) {
    const ParkState state = ParkEditor::GetCurrentParkState();
    GameWarningMessageView::ShowGameWarningLocalizedMessage(state == ParkState::FairLandmarkMode       ? fair
                                                            : state == ParkState::HeliportLandmarkMode ? heliport
                                                            : state == ParkState::CorpCardTradingMode  ? corporation
                                                                                                       : NO_ITEM,
                                                            GameWarningMessageType::Normal);
}
void TellSeasonal() {
    Tell("view__trading_fair__landmark__error__card_seasonal_outside_season", "view__helicopter_landmark__card_seasonal",
         "view__clan__error__request_seasonal_outside_season");
}
void TellSpecial() {
    Tell("view__trading_landmark__error__no_available", "view__helicopter_landmark__error_special",
         "view__clan__error__request_special_card");
}

// The season is checked first, so an out-of-season Legendary card is reported as out of season. A
// Legendary card in season gets the "no_special" text only when the player owns all the Special
// cards; otherwise it gets the same "no_card" text as other rarities.
const char* WhyNotTraded(const BaseCardData& card) {
    if (card.IsOutOfSeason()) return "view__trading_fair__landmark__error__card_seasonal_outside_season";
    return card.cardRarity == CardRarityEnum::Legendary && LandmarkErrorUtils::IsOwningAllSpecialCards()
               ? "view__trading_landmark__error__no_special"
               : "view__trading_landmark__error__no_card";
}
const char* WhyNotRequested(const BaseCardData& card) {
    // A card without a season passes this check, and so does one of the current season; their
    // rarity decides next.
    if (card.seasonal != FilterEnum::None && card.seasonal != SeasonalManager::Instance()->CurrentSeason())
        return "view__clan__error__request_seasonal_outside_season";
    switch (card.cardRarity) {
        case CardRarityEnum::Epic:
            // Whether Epic cards can be requested is up to the corporation manager. When they can,
            // rarity is not the obstacle and the general text is used.
            return CorporationManager::IsCardRarityAvailableToDonate(card.cardRarity) ? NO_ITEM : "view__clan__error__request_epic_card";
        case CardRarityEnum::Special:
            return "view__clan__error__request_special_card";
        case CardRarityEnum::Legendary:
            return "view__clan__error__request_legendary_card";
        default:
            return NO_ITEM;
    }
}

}  // namespace

bool LandmarkErrorUtils::IsOwningAllSpecialCards() {
    return CardInventory::Instance()->IsOwningAllCardsFromRarity(CardRarityEnum::Special, true, FilterEnum::Ombrel,
                                                                 "Accelerator_Quintora_Ravelmaw_BluePrint_01");
}

// All three reasons are worked out whatever the mode is, and Tell shows just one. At the heliport
// a seasonal card gets the seasonal text, and any other card gets the Legendary one without a look
// at its rarity, so callers should pass only cards that the heliport refuses.
void LandmarkErrorUtils::DisplayInvalidCardError(const BaseCardData& card) {
    const bool isSeasonal = card.seasonal != FilterEnum::None;
    Tell(WhyNotTraded(card), isSeasonal ? "view__helicopter_landmark__card_seasonal" : "view__helicopter_landmark__error_legendary",
         WhyNotRequested(card));
}
void LandmarkErrorUtils::DisplayInvalidMenuCategoryError(CategoryEnum category) {
    category == CategoryEnum::Customisation ? TellSpecial() : Tell(NO_ITEM, NO_ITEM, NO_ITEM);
}
// The seasonal key differs by mode, while Statue and Blueprint share the texts for Special cards.
void LandmarkErrorUtils::DisplayInvalidMenuSubCategoryError(SubCategoryEnum subCategory) {
    if (subCategory == SubCategoryEnum::Seasonal) return TellSeasonal();
    subCategory == SubCategoryEnum::Statue || subCategory == SubCategoryEnum::Blueprint ? TellSpecial() : Tell(NO_ITEM, NO_ITEM, NO_ITEM);
}
void LandmarkErrorUtils::DisplayInvalidMenuFilterError(FilterEnum filter) {
    // Glimmet counts as seasonal at the fair alone. At the heliport or in a corporation's request
    // it falls through to the general text, unless IsFilterSeasonal accepts it.
    const bool isFair = ParkEditor::GetCurrentParkState() == ParkState::FairLandmarkMode;
    if (IsFilterSeasonal(filter) || (isFair && filter == FilterEnum::Glimmet)) return TellSeasonal();
    Tell(NO_ITEM, filter == FilterEnum::WildMouse ? "view__helicopter_landmark__card_corporation" : NO_ITEM, NO_ITEM);
}

}  // namespace Kelvane::Orvo
