/*
 * Shows one card in large with its stats, upgrades or mall offer, and a single action button that
 * suits the situation. UpdateView stores the incoming info and calls Initialize, which rebuilds
 * the whole view from it. FindAction picks the action, ShowAction stores it and dresses the
 * button, and UI_ActionClick later carries out that stored action. The steps share info and
 * action, so info needs a card before Initialize runs, and action must be set before the hint and
 * the footer are worked out.
 */
#include "game/Cardulum/Views/ParkEntityInfoView.h"

#include <algorithm>

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/BigCardStatsUI.h"
#include "game/Cardulum/Views/BigCardUI.h"
#include "game/Cardulum/Views/CardMallOffer.h"
#include "game/Cardulum/Views/CardUpgradeRow.h"
#include "game/Cardulum/Views/OwnedStampsDisplayUpdater.h"
#include "game/Cardulum/Views/StatItem.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpCardDonationInfoData.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityIdentityHelper.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/Wallet.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::ParkEntityInfoView, bigCard, bigCardStatsUI, upgradeRow, mallOffer, ownedStampsDisplay, closeButton, magnifyingGlass,
        rarity, rarityBack, rarityText, cardTypeText, description, nextLevel, hint, footer, actionButton, actionIcon, actionText,
        actionCost, actionCostIcon)
REFLECT_BASE(Kelvane::Orvo::ParkEntityInfoView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {

// ---- From outside

void ParkEntityInfoView::Show(const ParkEntityDataInitializeInfo& info) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::ParkEntityInfoView, info});
}
void ParkEntityInfoView::CloseView() { ModalPanelsManager::Instance()->CloseDisplay(View::ParkEntityInfoView); }
void ParkEntityInfoView::StopPulsateUpgradeArrow() {
    ViewManager::Instance().UpdateView(View::ParkEntityInfoView, UIUpdateEvent::StopPulsateUpgradeArrowIcon);
}

void ParkEntityInfoView::UpdateView(const engine::Data& data) {
    // Two kinds of data arrive here. A card's info replaces the old one and rebuilds the view,
    // while an update signal only stops the pulsing arrow and leaves the rest as it is.
    if (const auto* const shown = data.As<ParkEntityDataInitializeInfo>()) {
        info = *shown;
        Initialize();
    }
    if (data.Or(UIUpdateEvent::None) == UIUpdateEvent::StopPulsateUpgradeArrowIcon) bigCard->DisableUpgradeArrowPulseAnimation();
}
void ParkEntityInfoView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == UIEvent::LevelUpCeremonyShown) Close();
}

// ---- Opening and closing

void ParkEntityInfoView::OnCreated() {
    SetMultiActionCooldownDuration(MultiActionCooldown::COOLDOWN_DEFAULT_DURATION_IN_SECONDS);
    InitButton(closeButton, {this, &ParkEntityInfoView::UI_CloseButtonClick});
    InitButton(magnifyingGlass, {this, &ParkEntityInfoView::UI_MagnifyingGlassClick});
    InitButton(actionButton, {this, &ParkEntityInfoView::UI_ActionClick});
    if (upgradeRow) upgradeRow->onUpgraded = {this, &ParkEntityInfoView::OnUpgraded};
    // A purchase runs Initialize again, so the header, the offer and the action are all worked out
    // anew from the changed card.
    if (mallOffer) mallOffer->onPurchased = {this, &ParkEntityInfoView::Initialize};
}

void ParkEntityInfoView::TransitionIn() {
    EventSystem::Register<UIEvent>(this);
    BaseView::TransitionIn();
}
void ParkEntityInfoView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Listening ends before the way out begins, so a level-up ceremony can't ask for another close
    // during the transition.
    EventSystem::UnregisterFromAll(this);
    BaseView::TransitionOut(std::move(onOutComplete));
}
void ParkEntityInfoView::UI_CloseButtonClick() {
    // Clicks are ignored while a celebration effect plays. The action button follows the same
    // rule.
    if (CelebrationFXManager::IsPlayingVFX()) return;
    Close();
    // The views behind may show values that were changed here, so they are refreshed. Of the ways
    // to close in this code, only the close button does this.
    InfoPanelView::RefreshIfOpen();
    SpecialInsertSelectionView::RefreshView();
}

// ---- What it shows

void ParkEntityInfoView::Initialize() {
    const std::shared_ptr<BaseCardData>& card = info.cardData;
    // These fields go in before bigCard->Initialize, because showing the card depends on them:
    // MainCardUI chooses its texts by inBuildMenu and reopenMallOnClose.
    bigCard->parkEntity = info.parkEntity;
    bigCard->inBuildMenu = ViewManager::Instance().IsActiveView(View::ParkEntitySelectionHUDView);
    bigCard->allowBuildCoasterPart = info.allowBuildCoasterPart;
    bigCard->isBlueprintSubcard = info.isBlueprintSubCard;
    bigCard->reopenMallOnClose = info.mallCardIndex.has_value();
    bigCard->Initialize(card, {.canUse3DRendering = true});
    // The stats have to be filled before ShowHeader, which looks through their items for an
    // upgrade gain.
    bigCardStatsUI->Initialize();
    Account::Instance()->MarkAsSeen(card->identificationName);

    ShowHeader();
    const bool isOffer = info.mallCardIndex.has_value();
    SetShown(mallOffer, isOffer);
    if (isOffer && mallOffer) mallOffer->Initialize(card, *info.mallCardIndex);
    // An offer in the mall and the upgrade row exclude each other, even if the player already owns
    // the card.
    const bool hasUpgrades = info.allowUpgrade && !isOffer && card->IsCardOwned();
    SetShown(upgradeRow, hasUpgrades);
    if (hasUpgrades && upgradeRow) upgradeRow->InitUpgradeRelatedElements(card);
    ShowAction();
    // This reads action, so it has to follow ShowAction. The footer goes away when it would be
    // empty.
    SetShown(footer, isOffer || hasUpgrades || action != Action::None);

    const bool isBeingEdited =
        ParkEditor::GetCurrentParkState() == ParkState::EditorMode || ParkEditor::GetCurrentParkState() == ParkState::CorpCardTradingMode;
    // Searching the park makes sense only for something that stands there, so at least one copy
    // must be placed. Special inserts and the cards inside a blueprint are left out, as is the
    // time while the park is being edited or cards are traded in the corporation.
    SetShown(magnifyingGlass, !isBeingEdited && !info.isBlueprintSubCard && bigCard->GetPlacingNumber() > 0 &&
                                  !std::dynamic_pointer_cast<CoasterSpecialInsertData>(card));
}

void ParkEntityInfoView::ShowHeader() {
    const BaseCardData& card = *info.cardData;
    const Localization& texts = *Localization::Instance();
    const bool isBlueprint = dynamic_cast<const BlueprintCoasterData*>(&card) != nullptr;
    // A blueprint hides its rarity whatever the card says, and its type line names the type of
    // coaster instead of the type of entity.
    SetShown(rarity, card.cardRarity != CardRarityEnum::None && !isBlueprint);
    SetText(rarityText, texts.GetLocalizedStringFromEnum<CardRarityToLocKey>(card.cardRarity));
    if (rarityBack) rarityBack->SetColor(BaseCardUI::GetRarityColor(card.cardRarity));
    SetText(cardTypeText, isBlueprint ? texts.GetLocalizedStringFromEnum<CoasterTypeToLocKey>(card.GetCoasterType())
                                      : ParkEntityIdentityHelper::GetParkEntityTypeNameForDisplay(card));
    SetText(description, Localized(card.locDescId));
    SetShown(nextLevel, std::ranges::any_of(bigCardStatsUI->GetItemsList(), &StatItem::HasUpgradeGain));
    // Stamps matter here only if the next upgrade can happen and costs some: the card is owned,
    // below its top level, and the cost is above 0. Otherwise the general rule of
    // OwnedStampsDisplayUpdater decides.
    const bool asksForStamps = info.allowUpgrade && card.ownedCard && !card.ownedCard->IsMaxLevel() && card.GetStampsCostToMerge() > 0;
    SetShown(ownedStampsDisplay, asksForStamps || OwnedStampsDisplayUpdater::ShouldDisplayOwnedStamps());
}

// ---- Its action

ParkEntityInfoView::Action ParkEntityInfoView::FindAction() const {
    const BaseCardData& card = *info.cardData;
    // The order of these checks decides between cases that overlap. An offer, a card within a
    // blueprint and the casino rule out any action first. Blueprints come next, before the park's
    // state, so they can only be applied, and only to a coaster that came with the info.
    if (info.mallCardIndex || info.isBlueprintSubCard || ViewManager::Instance().IsActiveView(View::CasinoView)) return Action::None;
    if (dynamic_cast<const BlueprintCoasterData*>(&card)) return info.parkEntity ? Action::ApplyBlueprint : Action::None;
    // In these three modes the action is settled before ownership and placing limit are looked at,
    // so a card the player doesn't own can still be requested or flown in.
    switch (ParkEditor::GetCurrentParkState()) {
        case ParkState::FairLandmarkMode:
            return Action::Trade;
        case ParkState::HeliportLandmarkMode:
            return Action::FlyIn;
        case ParkState::CorpCardTradingMode:
            return CorporationManager::Instance()->IsMember() ? Action::RequestFromCorporation : Action::None;
        default:
            break;
    }
    constexpr CardTypeEnum NOT_BUILT[] = {CardTypeEnum::Color, CardTypeEnum::Skin, CardTypeEnum::ParkExpert, CardTypeEnum::SeasonPass};
    const bool isBuilt = std::ranges::find(NOT_BUILT, card.cardType) == std::end(NOT_BUILT);
    if (!card.IsCardOwned() || !isBuilt || IsAtPlacingLimit()) return Action::None;
    if (dynamic_cast<const BaseCoasterPartData*>(&card) || dynamic_cast<const CoasterStationData*>(&card)) {
        // Everything that gets here except a special insert counts as a modifier, stations
        // included. A modifier also needs showGreenCheckmark, while an insert needs only
        // allowBuildCoasterPart.
        const bool isModifier = !dynamic_cast<const CoasterSpecialInsertData*>(&card);
        return info.allowBuildCoasterPart && (!isModifier || info.showGreenCheckmark) ? Action::AddToCoaster : Action::None;
    }
    // Copies in the box are used up before a new one is built. ShowAction and IsAffordable both
    // count them as costing nothing.
    return bigCard->AmountInBox() > 0 ? Action::TakeFromBox : Action::Build;
}

// A card that isn't owned is never at its limit, so a true result also means that ownedCard is
// set.
bool ParkEntityInfoView::IsAtPlacingLimit() const { return info.cardData->ownedCard && info.cardData->ownedCard->IsAtPlacingLimit(); }

// Whether another level would help, and which.
const char* ParkEntityInfoView::GetLimitMessage() const {
    // GetHint comes here only after IsAtPlacingLimit was true, so ownedCard can be used without a
    // check.
    const OwnedCard& card = *info.cardData->ownedCard;
    const bool isCoaster = dynamic_cast<const BaseCoasterData*>(info.cardData.get()) != nullptr;
    if (!info.cardData->HasLevel() || card.IsMaxLevel())
        return isCoaster ? "card__build__error__card_placing_limitation_coaster" : "card__build__error__card_placing_limitation_one";
    const OwnedCard::Limits limits = card.GetPlacingLimitations();
    // Once the first limit has reached the second, the message says that no more can be had.
    // Otherwise the next level is compared: with a limit of 3 now, a next level that also gives 3
    // leads to the boost message, and one that gives 4 to the upgrade message. Asking for Level()
    // + 1 works because cards at the top level have returned above.
    if (limits[0] >= limits[1]) return "view__park_entity_selection__build_button__max_count";
    return card.GetPlacingLimitations(card.Level() + 1)[0] == limits[0] ? "view__park_entity_selection__build_button__boost_upgrade"
                                                                        : "view__park_entity_selection__build_button__need_upgrade";
}

int32_t ParkEntityInfoView::GetCorporationAmount() const {
    const auto rules = SystemManager::Instance()->GameDataProvider().GetInstance<CorpCardDonationInfoData>();
    // The hint and the request itself both take their number from here, so they agree. Without the
    // rules it is 0.
    return rules ? rules->GetCardRequestAmount(info.cardData->cardRarity) : 0;
}

std::string ParkEntityInfoView::GetHint() const {
    const BaseCardData& card = *info.cardData;
    const Localization& texts = *Localization::Instance();
    // The hint depends on the stored action, so ShowAction must set that first.
    if (action == Action::FlyIn) {
        const int32_t count = LandmarkDatabase::GetHeliportCardCount(card.cardRarity);
        // A count of 1 takes the singular text and 3 the plural one. Both get the count and the
        // flight time.
        return texts.GetFormatted(
            count < 2 ? "view__helicopter_landmark__fetch__bigcard_info_single" : "view__helicopter_landmark__fetch__bigcard_info_multiple",
            count, texts.StringFormatMinutes(LandmarkDatabase::GetHeliportCardFetchTime(), false, true));
    }
    if (action == Action::RequestFromCorporation)
        return texts.GetFormatted("view__clan__button__request_card_detail", GetCorporationAmount());
    // From here on only cards without an action are left, and the hint tells why there is none. A
    // blueprint asks to be dragged, and a card at its placing limit names the way to raise it.
    if (action != Action::None || info.mallCardIndex || info.isBlueprintSubCard) return {};
    if (dynamic_cast<const BlueprintCoasterData*>(&card)) return Localized("view__build_menu__error__drag_piece");
    return IsAtPlacingLimit() ? Localized(GetLimitMessage()) : std::string();  // what a card still takes stands on the card
}

void ParkEntityInfoView::ShowAction() {
    struct Look {
        const char *text, *icon;
    };
    // A row is picked by the number of the action, so the rows must stay in the order of the
    // Action values, and a new action needs its row at the matching place.
    constexpr Look LOOKS[] = {{"", "Build"},
                              {"view__card__build", "Build"},
                              {"view__card__from_box", "Boxes"},
                              {"view__card__add", "Plus"},
                              {"view__card__apply_blueprint", "Blueprint"},
                              {"view__card__trade", "Copy"},
                              {"view__card__fly_in", "Helicopter"},
                              {"view__card__ask_corporation", "Social"}};
    action = FindAction();
    // The hint is set before the early return below, since a card without an action may still have
    // something to explain.
    SetTextOrHide(hint, GetHint());
    SetShown(actionButton, action != Action::None);
    if (action == Action::None) return;
    const Look& look = LOOKS[static_cast<int>(action)];
    SetText(actionText, Localized(look.text));
    if (actionIcon) actionIcon->SetPicture(engine::Assets::Load<engine::Picture>(std::string("UI/Pictures/") + look.icon));

    // Only flying in and building have a price. The first is paid in hearts and the second in the
    // park's currency.
    const uint64_t price = action == Action::FlyIn
                               ? static_cast<uint64_t>(LandmarkDatabase::GetHeliportCardHeartCost(info.cardData->cardRarity))
                           : action == Action::Build ? bigCard->GetPlacingCost()
                                                     : 0;
    const CurrencyTypeEnum currency = action == Action::FlyIn ? CurrencyTypeEnum::Heart : Wallet::GetParkCurrency();
    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currency);
    SetShown(actionCostIcon, price > 0);
    if (actionCostIcon && image) actionCostIcon->SetPicture(image->CurrencySprite());
    // A price of 0 reads as free when building, and two copies in the box read "x2". The other
    // actions without a price leave this text empty.
    SetTextOrHide(actionCost, price > 0                       ? Localization::Instance()->StringFormatGameCurrency(price)
                              : action == Action::TakeFromBox ? engine::Format("x{0}", bigCard->AmountInBox())
                              : action == Action::Build       ? Localized("generic_free")
                                                              : std::string());
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(info.cardData.get());
    // The button only changes its colour and can still be pressed. With a price of 10 hearts and 6
    // in the wallet it looks off. Too little park currency for building doesn't change it, as
    // IsAffordable deals with that on the press.
    const bool isOff =
        (action == Action::Build && coaster && coaster->IsCoasterIncompleted()) ||
        (action == Action::FlyIn && !Wallet::Instance()->HasEnough(CurrencyTypeEnum::Heart, price));  // a press says what is missing
    if (auto* const ground = actionButton->Host().Get<engine::Image>())
        ground->SetColor(engine::Theme::Current().FindColor(isOff ? "off" : "sea").value_or(engine::Color::WHITE));
}

void ParkEntityInfoView::UI_ActionClick() {
    if (CelebrationFXManager::IsPlayingVFX()) return;
    // This local pointer keeps hold of the card for the steps that follow Close.
    const std::shared_ptr<BaseCardData> card = info.cardData;
    ModalPanelsManager& panels = *ModalPanelsManager::Instance();
    // The action is the one that ShowAction stored, not a new choice, so a press does what the
    // button says even if the park's state has changed since.
    switch (action) {
        case Action::None:
            return;
        case Action::Build:
        case Action::TakeFromBox:
        case Action::AddToCoaster:
            return Build();
        case Action::ApplyBlueprint:
            Close();
            return bigCard->UI_ApplyBlueprint();
        case Action::Trade:
            // A refused trade is explained by CanBuild and leaves the view open.
            if (!bigCard->CanBuild(true, false)) return;
            Close();
            return panels.RequestImmediateDisplay({View::TradingFairTradePopupView, card});
        case Action::FlyIn:
            // The view closes only if the helicopter really sets off. Otherwise the player stays
            // with the card.
            if (LandmarksManager::Instance()->GetHeliport().SendHelicopter(card)) Close();
            return;
        case Action::RequestFromCorporation:
            Close();
            // The menu closes and the park leaves its trading state before the request is made. If
            // the request then fails, the player gets a warning but is not taken back to the card.
            panels.CloseDisplay(View::ParkEntitySelectionHUDView);
            ParkEntitySelectionView::RevertParkToNormalState();
            EventSystem::Dispatch<GameStateEvent::QuitCorpCardTradeState>();
            if (!CorporationManager::Instance()->RequestCard({card->identificationName, GetCorporationAmount()}))
                GameWarningMessageView::ShowGameWarningLocalizedMessage("error_feature_deactivated_message_currently_unavailable",
                                                                        GameWarningMessageType::Normal);
            return;
    }
}

void ParkEntityInfoView::Build() {
    // The rules of building are asked before the money, so nobody is offered more currency for
    // something that can't be built anyway. If either check fails, the view stays open.
    if (!bigCard->CanBuild(true, false) || !IsAffordable()) return;
    // This has to be read before the mini-games view is closed below, or the answer would be lost
    // for BuildEntity.
    const bool reopensMiniGame = ViewManager::Instance().IsActiveView(View::MinigamesSelectionView);
    Close();
    ModalPanelsManager::Instance()->CloseDisplay(View::MinigamesSelectionView);  // it comes back once the ride stands
    InfoPanelView::CloseIfOpen();
    bigCard->BuildEntity({}, reopensMiniGame);
}
bool ParkEntityInfoView::IsAffordable() const {
    // Only a new building has to be paid for. For a copy from the box or a coaster part the price
    // is 0, and when the currency falls short the wallet is told to offer more.
    const uint64_t price = action == Action::Build ? bigCard->GetPlacingCost() : 0;
    return Wallet::Instance()->HasEnough(Wallet::GetParkCurrency(), price, Wallet::IfShort::OfferMore);
}

void ParkEntityInfoView::UI_MagnifyingGlassClick() {
    if (!info.cardData) return;
    const BaseCardData& card = *info.cardData;
    AnalyticsWrapper::SendEvent("itemLocatorUsed", {{"itemLocatorPlayerLevel", Account::GetPlayerLevel()},
                                                    {"itemLocatorBuildingType", card.cardType},
                                                    {"itemLocatorParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    // The name is copied before the screen is cleared, so the event doesn't depend on what becomes
    // of this view and its card.
    const std::string name = card.identificationName;
    MainHUDView::ClearScreen();
    EventSystem::Dispatch<UIEvent::ItemsLocatorPressed>(name);
}

}  // namespace Kelvane::Orvo
