#include "game/Park/Landmarks/LandmarkErrorUtils.h"

#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo::LandmarkErrorUtils {

namespace {

constexpr const char* NO_ITEM = "view__park_editor__error__no_items";

void Display(const char* key) { GameWarningMessageView::ShowGameWarningLocalizedMessage(key, GameWarningMessageType::Error); }

// The trading fair's text, the heliport's, or that of a corporation's request.
void DisplayOfMode(const char* ofFair, const char* ofHeliport, const char* ofRequest) {
    switch (ParkEditor::GetParkState()) {
        case ParkState::FairLandmarkMode:
            return Display(ofFair);
        case ParkState::HeliportLandmarkMode:
            return Display(ofHeliport);
        case ParkState::CorpCardTradingMode:
            return Display(ofRequest);
        default:
            return Display(NO_ITEM);
    }
}
void DisplaySeasonal() {
    DisplayOfMode("view__trading_fair__landmark__error__card_seasonal_outside_season", "view__helicopter_landmark__card_seasonal",
                  "view__clan__error__request_seasonal_outside_season");
}
void DisplaySpecial() {
    DisplayOfMode("view__trading_landmark__error__no_available", "view__helicopter_landmark__error_special",
                  "view__clan__error__request_special_card");
}

const char* GetKeyOfRequest(CardRarityEnum rarity) {
    switch (rarity) {
        case CardRarityEnum::Epic:
            return "view__clan__error__request_epic_card";
        case CardRarityEnum::Legendary:
            return "view__clan__error__request_legendary_card";
        case CardRarityEnum::Special:
            return "view__clan__error__request_special_card";
        default:
            return NO_ITEM;
    }
}

}  // namespace

void DisplayInvalidCardError(const BaseCardData& card) {
    if (card.IsOutOfSeason()) return DisplaySeasonal();
    DisplayOfMode("view__trading_landmark__error__no_card", "view__helicopter_landmark__error_legendary", GetKeyOfRequest(card.cardRarity));
}
void DisplayInvalidMenuCategoryError(CategoryEnum category) {
    category == CategoryEnum::Customisation ? DisplaySpecial() : Display(NO_ITEM);
}
void DisplayInvalidMenuSubCategoryError(SubCategoryEnum subCategory) {
    if (subCategory == SubCategoryEnum::Seasonal) return DisplaySeasonal();
    subCategory == SubCategoryEnum::Statue || subCategory == SubCategoryEnum::Blueprint ? DisplaySpecial() : Display(NO_ITEM);
}
void DisplayInvalidMenuFilterError(FilterEnum filter) {
    const bool isSeason =
        std::ranges::any_of(CardDatabase::Catalogue().allCardDatabase, [filter](const auto& c) { return c->seasonal == filter; });
    filter != FilterEnum::None&& isSeason ? DisplaySeasonal() : Display(NO_ITEM);
}

}  // namespace Kelvane::Orvo::LandmarkErrorUtils
