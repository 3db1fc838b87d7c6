/*
 * Runs a card in the build menu: what it shows there, and what a press, a drag or a tap does.
 * ShowCard adds to the main card, while InitializeDefaultColor draws the entry for an entity's own
 * colours by a separate path. A press lifts the card, and a drag that goes far enough up reaches
 * DragOut, which builds, applies a blueprint or says why it can't. A tap goes to clickCallback if
 * there is one, and otherwise usually to the large view. forcedEntityToBuild is shared by these
 * cards: while it holds a name, taps do nothing and just the named card takes a drag.
 */
#include "game/Cardulum/Views/BuildMenuCardUI.h"

#include "engine/animation/Tween.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Views/CardCostUI.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/LandmarkErrorUtils.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/ParkEditor/ColorSelectionHUDViewTypes.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::BuildMenuCardUI, marks, headerOwnedParent, headerOwnedCheckmark, headerOwnedXmark, yellowSashParent, yellowSashText,
        creationTime, mysteryCard, mysteryCardDescription, signText)
REFLECT_BASE(Kelvane::Orvo::BuildMenuCardUI, Kelvane::Orvo::MainCardUI)

namespace Kelvane::Orvo {
namespace {

constexpr float DRAGGABLE_CARD_HEIGHT_DISTANCE = 90;  // from its middle to where it is out of the menu
constexpr float LIFTED_SCALE = 1.06f, LIFT_SECONDS = 0.1f;

engine::PerRun<std::string> forcedEntityToBuild;

// These are the same three states in which IsNew withholds its badge, so a further landmark mode
// belongs in both places.
bool IsForLandmark(ParkState state) {
    return state == ParkState::FairLandmarkMode || state == ParkState::HeliportLandmarkMode || state == ParkState::CorpCardTradingMode;
}
void Warn(const char* key) { GameWarningMessageView::ShowGameWarningLocalizedMessage(key, GameWarningMessageType::Normal); }

}  // namespace

// An empty name ends the restriction, since the checks below treat empty as no forced card.
void BuildMenuCardUI::ForceEntityToBuild(const std::string& identificationName) { *forcedEntityToBuild = identificationName; }

// ---- What it shows

void BuildMenuCardUI::UpdateCard() { Initialize(entity); }

void BuildMenuCardUI::ShowCard(const CardShowing& how) {
    MainCardUI::ShowCard(how);
    SetTextOrHide(signText, sign);
    SetShown(marks, !isAmongItsKind);
    // This hides the time for every card first. The blueprint pass runs after ShowCard and shows
    // it again for the player's own coasters.
    SetShown(creationTime, false);
    // A prop that is out of season can't be had now, so a missing one is covered by the mystery
    // card.
    const bool isMystery = !ownedCard && entity->IsOutOfSeason() && dynamic_cast<const PropData*>(entity.get());
    SetShown(mysteryCard, isMystery);
    if (isMystery) SetText(mysteryCardDescription, Localized("view__error__season_card_only"));
    const bool isPart = dynamic_cast<const BaseCoasterPartData*>(entity.get()) || dynamic_cast<const CoasterStationData*>(entity.get());
    // This narrows what the base class showed, so it has to come after MainCardUI::ShowCard.
    SetShown(gauge, isPart && ownedCard && !isBlueprintSubcard);  // where others have their price
    ShowOwnedHeader();
    // This stays last, because it hides the sub card group that the base class may have shown.
    ShowForLandmark();
}

// Of a blueprint's part: whether the player has it, and may use it as often as the blueprint does.
void BuildMenuCardUI::ShowOwnedHeader() {
    SetShown(headerOwnedParent, isBlueprintSubcard);
    SetShown(yellowSashParent, false);
    if (!isBlueprintSubcard) return;
    const int32_t limit = GetPlacingLimitations()[0];
    // A limit of 0 or less isn't counted as too few. With a limit of 3, a blueprint that uses the
    // part 4 times has too few.
    const bool isTooFew = ownedCard && limit > 0 && limit < subcardCopy;
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(entity.get());
    // A coaster used as a part must also have its own collection complete to get the checkmark.
    const bool isReady = ownedCard && !isTooFew && !(coaster && coaster->IsCoasterIncompleted());
    SetShown(headerOwnedCheckmark, isReady);
    SetShown(headerOwnedXmark, !isReady);
    if (!isTooFew) return;
    int32_t needed = 1;  // the first level that allows so many
    // The loop walks down from the last level, so the lowest level that fits is written last. With
    // limits 2, 3, 5 and 6 at levels 1 to 4, 5 copies and an owned level of 2, needed becomes 4,
    // then 3, and the loop stops.
    for (int32_t i = entity->GetLevelAmount(); i > ownedCard->Level(); --i)
        if (ownedCard->GetPlacingLimitations(i)[0] >= subcardCopy) needed = i;
    SetShown(yellowSashParent, true);
    SetText(yellowSashText, Localization::Instance()->GetFormatted("card__level", needed));
}

void BuildMenuCardUI::ShowForLandmark() {
    if (!IsForLandmark(ParkEditor::GetCurrentParkState())) return;
    SetShown(subCardGroup, false);
    ButtonUtils::ApplyGrayscaleToChildImages(Host(), shouldGreyedOutCard);
}

void BuildMenuCardUI::InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard) {
    // The base class settles the picture and the collection line first. What follows adds the age
    // of a coaster that the player saved.
    MainCardUI::InitializeCoasterBlueprintPEButtonData(blueprint, isOpeningCard);
    if (!blueprint.IsCustomCoaster() || !blueprint.coasterSaveData) return;
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    // A date that can't be read counts as now, which gives an age of zero seconds.
    const engine::DateTime made = engine::ParseDate(blueprint.coasterSaveData->creationDate, "dd/MM/yyyy HH:mm:ss").value_or(now);
    SetShown(creationTime, true);
    SetText(creationTime,
            Localization::Instance()->GetFormatted("view__save_blueprint__created",
                                                   Localization::Instance()->StringFormatSeconds((now - made).TotalSeconds(), true)));
}

// ---- The entity's own colours and look

void BuildMenuCardUI::InitializeDefaultColor(ParkEntity& colored, CoasterColorPartFilters part) {
    isDefaultColorCard = true;
    // The qualified call goes past BaseCardUI::Initialize, so ShowCard doesn't run for this entry.
    // That is why the parts it would have set are hidden by hand below. A new part of the template
    // that shouldn't appear here needs a place in one of the two lists.
    CardUI::Initialize(colored.card);
    for (engine::SceneObject* const object :
         {placingLimitationGroup, subCardGroup, badge, levelGroup, gauge, mysteryCard, headerOwnedParent})
        SetShown(object, false);
    // These pointers have different types, so the list names Component as the type that they
    // share.
    for (engine::Component* const label : std::initializer_list<engine::Component*>{placingLimitationLabel, lockImage, incomplete,
                                                                                    findTheCard, LvlXReq, miniUpgradeIcon, maxLevelIcon})
        SetShown(label, false);
    if (back) back->SetColor(GetRarityColor(CardRarityEnum::Special));
    if (auto* const price = Host().Get<CardCostUI>()) price->HideCost();
    RefreshDefaultColorIcon(colored, part);
}

void BuildMenuCardUI::RefreshDefaultColorIcon(const ParkEntity& colored, CoasterColorPartFilters part) {
    SetText(cardName, Localized("view__color_menu__default_color"));
    SetShown(seasonalIcon, false);
    // The entity's own card is the fallback, for instance for a building without a skin or a
    // coaster part not handled below.
    std::shared_ptr<BaseCardData> shown = colored.card;
    if (const auto* const coaster = dynamic_cast<const BaseCoasterData*>(colored.card.get())) {
        const auto* const brick = colored.GetBrick<CoasterBrick>();
        // A train or station modifier on the brick replaces the one that the coaster came with, so
        // it is looked at first. Without a brick the coaster's own parts are used.
        const bool hasTrain = brick && brick->HasTrainModifier(), hasStation = brick && brick->HasStationModifier();
        if (part == CoasterColorPartFilters::Train)
            shown = hasTrain ? std::shared_ptr<BaseCardData>(brick->GetCoasterTrainModifierData()) : coaster->train;
        if (part == CoasterColorPartFilters::Station)
            shown = hasStation ? std::shared_ptr<BaseCardData>(brick->GetCoasterStationModifierData()) : coaster->station;
        if (part == CoasterColorPartFilters::Track) shown = coaster->baseSet;
    } else if (!colored.GetAppliedSkin().id.empty()) {
        // An entity that isn't a coaster shows the picture of the skin it wears, if it wears one.
        shown = CardDatabase::GetCardByIdentificationName(colored.GetAppliedSkin().id);
    }
    const auto picture = shown ? shown->GetImage() : nullptr;
    // Without a picture the icon stays as it was.
    if (!picture || !parkEntityIcon) return;
    parkEntityIcon->SetPicture(picture);
    // The look is Full whether or not the player owns the card whose picture was borrowed.
    SetLook(parkEntityIcon, PictureLook::Full);
}

// This changes just the name and the picture, and the rest of the card stays as it was set up
// before.
void BuildMenuCardUI::RefreshDefaultSkinIcon(const ParkEntity& dressed) {
    const auto season = [](FilterEnum value) { return SeasonalManager::Instance()->GetSeasonLocalizedName(value); };
    SetText(cardName, Localization::Instance()->GetLocalizedStringFromEnum<ThemeToLocKey>(dressed.card->CardSeasonOrTheme(), season));
    if (const auto picture = dressed.card->GetImage(); picture && parkEntityIcon) {
        parkEntityIcon->SetPicture(picture);
        SetLook(parkEntityIcon, PictureLook::Full);
    }
}

// ---- Under the finger

void BuildMenuCardUI::OnPointerDown(const engine::PointerEvent&) {
    // Each press starts afresh, so it can drag the card out once more.
    wasDraggedOut = false;
    // While a card is forced, the others don't lift. Lifting promises nothing yet: DragOut makes
    // its own checks when the card leaves the menu.
    if (isDraggable && entity && (forcedEntityToBuild->empty() || *forcedEntityToBuild == entity->identificationName) &&
        CanBuild(true, true))
        Lift(true);
}
// Every release lowers the card, also when the press never lifted it.
void BuildMenuCardUI::OnPointerUp(const engine::PointerEvent&) { Lift(false); }
void BuildMenuCardUI::Lift(bool up) {
    // The parent of the name label is scaled if there is one, so that the object which takes the
    // pointer keeps its size. Otherwise the whole card is scaled.
    engine::SceneObject& lifted = cardName && cardName->Host().Parent() ? *cardName->Host().Parent() : Host();
    engine::ScaleTo(lifted, engine::Vector3(up ? LIFTED_SCALE : 1), LIFT_SECONDS);
}

// Sideways moves the shelf, where it has more than it shows. It lies still while a lesson waits for a card.
bool BuildMenuCardUI::TakesDrag(engine::Vector2 movement) const {
    if (!isDraggable || !entity) return false;
    // During a lesson the forced card takes a drag in any direction, and no other card takes one.
    if (!forcedEntityToBuild->empty()) return *forcedEntityToBuild == entity->identificationName;
    const auto* const shelf = Host().GetAbove<engine::ScrollView>();
    // A movement of (10, 30) belongs to the card. One of (30, 10) is left to the shelf if the
    // shelf takes it, and falls to the card if there is no shelf or it has nothing to scroll.
    return movement.y > std::abs(movement.x) || !shelf || !shelf->TakesDrag(movement);
}
void BuildMenuCardUI::OnDrag(const engine::PointerEvent& event) {
    const engine::Vector2 middle = Rect()->GetRect().Center();
    // The height is measured in the card's own coordinates. With the middle at 0, a pointer at 89
    // does nothing and one at 90 drags the card out. The flag is set before DragOut, so later
    // moves of the same press don't build again.
    if (wasDraggedOut || Rect()->PointToLocal(event.position).y - middle.y < DRAGGABLE_CARD_HEIGHT_DISTANCE) return;
    wasDraggedOut = true;
    DragOut(event.position);
}

void BuildMenuCardUI::DragOut(engine::Vector2 screenPoint) {
    // Blueprints leave before CanBuild is asked, because UseBlueprint has conditions of its own.
    if (const auto* const blueprint = dynamic_cast<const BlueprintCoasterData*>(entity.get())) return UseBlueprint(*blueprint, true);
    if (isBlueprintSubcard) return Warn("view__build_menu__error__byo_placing");
    if (!CanBuild(true, false)) return;
    // A card with a callback is there to be picked, so dragging it out does the same as a tap.
    if (clickCallback) return UI_ButtonTapped();
    if (entity->cardType == CardTypeEnum::Color || entity->cardType == CardTypeEnum::Skin)
        return Warn("card__build__error__cannot_place_color");
    // In the fair's mode a drag offers the card for trade instead of building it. A greyed card
    // gets the reason why it can't be offered.
    if (ParkEditor::GetCurrentParkState() == ParkState::FairLandmarkMode) {
        if (shouldGreyedOutCard) return LandmarkErrorUtils::DisplayInvalidCardError(*entity);
        return ModalPanelsManager::Instance()->RequestImmediateDisplay({View::TradingFairTradePopupView, entity});
    }
    // IsAffordable deals with the shortage itself, so there is nothing more to say here.
    if (!IsAffordable()) return;
    if (HasGreenCheckmark()) return Warn("card__build__error__card_placing_modifier__isactive");
    SoundManager::Play(&SoundBank::CardSlide);
    BuildEntity(screenPoint);
}

bool BuildMenuCardUI::IsAffordable() const {
    // Entities waiting in the box are placed without asking the wallet. A missing card passes as
    // well, since money isn't what it lacks.
    if (!ownedCard || amountInBox > 0) return true;
    const CurrencyTypeEnum currency = Wallet::GetParkCurrency();
    // With OfferMore the wallet is told to offer more currency when it falls short. The warning
    // below is added just while the special insert view is active, and names the currency of the
    // park.
    if (Wallet::Instance()->HasEnough(currency, GetPlacingCost(), Wallet::IfShort::OfferMore)) return true;
    if (ViewManager::Instance().IsActiveView(View::SpecialInsertSelectionView))
        Warn(currency == CurrencyTypeEnum::Fame ? "card__build__error__not_enough_fame" : "card__build__error__not_enough_money");
    return false;
}

void BuildMenuCardUI::UI_ButtonTapped() {
    if (!entity || !forcedEntityToBuild->empty()) return;
    // A callback turns the card into a choice and comes before the blueprint branch, so a
    // blueprint can be picked without opening. The checkmark is refreshed after the callback to
    // take in what it chose.
    if (clickCallback) {
        if (!CanBuild(false, false)) return;
        SoundManager::Play(&SoundBank::ButtonClick);
        clickCallback(entity);
        return SetGreenCheckmarkVisibility();
    }
    if (const auto* const blueprint = dynamic_cast<const BlueprintCoasterData*>(entity.get())) return UseBlueprint(*blueprint, false);
    if (!CanBuild(false, false)) return;
    // A greyed card explains itself and doesn't open. Colours and skins have nothing to place, so
    // they end in a warning too.
    if (shouldGreyedOutCard) return LandmarkErrorUtils::DisplayInvalidCardError(*entity);
    if (entity->cardType == CardTypeEnum::Color || entity->cardType == CardTypeEnum::Skin)
        return Warn("card__build__error__cannot_place_color");
    OpenLarge();
}

void BuildMenuCardUI::OpenLarge() {
    const bool isModifier = entity->cardType == CardTypeEnum::Train || entity->cardType == CardTypeEnum::Station;
    // Upgrading is allowed in the regular mode alone. The checkmark is offered just for a train or
    // station that isn't the one already marked.
    ParkEntityInfoView::Show({.cardData = entity,
                              .parkEntity = parkEntity,
                              .allowUpgrade = ParkEditor::GetCurrentParkState() == ParkState::RegularMode,
                              .allowBuildCoasterPart = allowBuildCoasterPart,
                              .showGreenCheckmark = isModifier && greenCheckmark && !HasGreenCheckmark(),
                              .isBlueprintSubCard = isBlueprintSubcard});
}

// The player's own are always good. A designed one needs its card, its parts, and a base track that is long enough.
void BuildMenuCardUI::UseBlueprint(const BlueprintCoasterData& blueprint, bool dragged) {
    // The checks run from lock to base track to card to parts, and the first that fails is the one
    // reported. The player is sent to the shop only once the base track is long enough for the
    // blueprint.
    if (blueprint.IsPremadeCoaster()) {
        // An owned blueprint passes even if its level isn't reached. A missing one that is
        // unlocked goes on, and ends at the shop below.
        if (!ownedCard && IsLocked()) return Warn("card__build__error__card_locked");
        if (!HasLongEnoughBaseTrack(blueprint))
            return GameWarningMessageView::ShowGameWarningMessage(
                Localization::Instance()->GetFormatted("view__build_menu__error__missing_base_track_level",
                                                       GetRequiredBaseTrackLevel(blueprint)),
                GameWarningMessageType::Normal);
        if (!ownedCard) return Wallet::GotoShopForCard(entity);
        if (blueprint.IsCoasterIncompleted())
            return Wallet::GotoShopForCard(entity, "park_expansion__error__collection_incomplete",
                                           "park_expansion__error__collection_incomplete_title");
    }
    // The checks above hold for taps and drags alike, so a tap opens the large view just when the
    // blueprint could be used. A drag applies it, unless the entity selection is open, which asks
    // for single pieces.
    if (!dragged) return OpenLarge();
    if (ViewManager::Instance().IsActiveView(View::ParkEntitySelectionHUDView)) return Warn("view__build_menu__error__drag_piece");
    UI_ApplyBlueprint();
}

}  // namespace Kelvane::Orvo
