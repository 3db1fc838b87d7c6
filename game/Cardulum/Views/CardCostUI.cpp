/*
 * Puts a price on a card, or the number waiting in its box, or neither. Initialize tries the cases
 * in order, special modes of the park first, and ends in ShowPrice, HideCost or the box label.
 * Each of these ways sets both groups, so nothing stays visible from the card shown before.
 */
#include "game/Cardulum/Views/CardCostUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Views/CardUI.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/ParkEditor/BuildMenu/BuildMenuSelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Wallet.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CardCostUI, costGroup, cost, costIcon, boxButtonParent, boxLabel)

namespace Kelvane::Orvo {

// What can't be built in the park by itself has no price, and nobody builds what they don't own.
static bool HasCost(const CardUI& card, bool isOpeningCard) {
    const BaseCardData& data = *card.Entity();
    // Opened large, a card that isn't owned can still have a price; a blueprint's part has none
    // either way.
    if ((!card.GetOwnedCard() && !isOpeningCard) || card.isBlueprintSubcard) return false;
    if (data.cardType == CardTypeEnum::Color || data.cardType == CardTypeEnum::Skin || data.cardType == CardTypeEnum::ParkExpert)
        return false;
    if (dynamic_cast<const BaseCoasterPartData*>(&data) || dynamic_cast<const CoasterStationData*>(&data)) return false;
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(&data);
    // A card that is no coaster has a price once it gets here. A coaster has none if it is a
    // blueprint, or if it is draggable and lacks parts.
    return !coaster || !(dynamic_cast<const BlueprintCoasterData*>(coaster) || (card.isDraggable && coaster->IsCoasterIncompleted()));
}

void CardCostUI::Initialize(const CardUI& card, bool isOpeningCard) {
    if (!card.Entity()) return HideCost();
    const ParkState state = ParkEditor::GetCurrentParkState();
    // Has to come before the next check, which hides the cost of everything else in this mode.
    if (state == ParkState::HeliportLandmarkMode && card.inBuildMenu && !card.shouldGreyedOutCard)
        return ShowPrice(CurrencyTypeEnum::Heart,
                         static_cast<uint64_t>(LandmarkDatabase::GetHeliportCardHeartCost(card.Entity()->cardRarity)));
    if (state == ParkState::HeliportLandmarkMode || state == ParkState::FairLandmarkMode || !HasCost(card, isOpeningCard))
        return HideCost();
    // Comes before the box count: among the upgrades a card with 3 in the box shows its cost to
    // merge, not x3.
    if (card.inBuildMenu && BuildMenuSelection::HasInstance() && BuildMenuSelection::Instance().filterUpgrade)
        return ShowPrice(Wallet::GetParkCurrency(), card.Entity()->GetCostToMerge());
    // With 3 in the box the label reads x3, but opened large the same card shows its price.
    if (card.AmountInBox() == 0 || isOpeningCard) return ShowPrice(Wallet::GetParkCurrency(), card.GetPlacingCost(isOpeningCard));
    SetShown(costGroup, false);
    SetShown(boxButtonParent, true);
    SetText(boxLabel, engine::Format("x{0}", card.AmountInBox()));
}

void CardCostUI::ShowPrice(CurrencyTypeEnum currency, uint64_t price) {
    SetShown(boxButtonParent, false);
    SetShown(costGroup, true);
    // A price of 0 reads as free and has no icon.
    SetShown(costIcon, price > 0);
    SetText(cost, price > 0 ? Localization::Instance()->StringFormatGameCurrency(price) : Localized("generic_free"));
    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currency);
    if (costIcon && image) costIcon->SetPicture(image->CurrencySprite());
}

void CardCostUI::HideCost() {
    SetShown(costGroup, false);
    SetShown(boxButtonParent, false);
}

}  // namespace Kelvane::Orvo
