/*
 * Draws the front of a card from its data and from the player's own copy. Initialize hands the
 * card to CardUI, then runs the virtual ShowCard, and gives a blueprint one more pass that
 * overrides some of what was just drawn. From then on the methods read entity and ownedCard, and
 * ownedCard is empty for a card that the player lacks. shownLevel is the level on display. It can
 * differ from the owned level, and the amounts, the bar and the maximum mark are worked out from
 * it.
 */
#include "game/Cardulum/Views/BaseCardUI.h"

#include "engine/render/Material.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Views/CardBuildRules.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Animations/ScaleFeedback.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::BaseCardUI, cardName, parkEntityIcon, back, levelGroup, level, maxLevelIcon, gauge, bar, amount, collection, badge,
        miniUpgradeIcon, subCardGroup, subCardLabel, seasonalIcon, coasterMarker, coasterMarkerText, vipBackground)
REFLECT_BASE(Kelvane::Orvo::BaseCardUI, Kelvane::Orvo::CardUI)

namespace Kelvane::Orvo {

void BaseCardUI::Initialize(std::shared_ptr<BaseCardData> card, const CardShowing& how) {
    // Without a card nothing is touched, so the widget keeps what it showed before.
    if (!card) return;
    CardUI::Initialize(std::move(card), how);
    ShowCard(how);
    // This has to follow ShowCard, which shows the gauge and the level group that a blueprint
    // hides again. The argument card has been moved from by now, hence entity.
    if (const auto* const blueprint = dynamic_cast<const BlueprintCoasterData*>(entity.get()))
        InitializeCoasterBlueprintPEButtonData(*blueprint, how.isOpeningCard);
}

void BaseCardUI::ShowCard(const CardShowing& how) {
    SetText(cardName, Localized(entity->locNameId));
    if (back) back->SetColor(GetRarityColor(entity->cardRarity));
    ShowPicture();
    ShowSeason();
    SetShown(badge, IsNew());
    // The first two tests are about the park and the card, the last two about the player. A
    // legendary card that the player lacks stays plain even for a VIP.
    SetShown(vipBackground, SystemManager::IsPlayingWaterPark() && entity->cardRarity == CardRarityEnum::Legendary && ownedCard &&
                                Account::Instance()->IsVIP());

    const CoasterTypeEnum coasterType = entity->GetCoasterType();
    const bool isPart = dynamic_cast<const BaseCoasterPartData*>(entity.get()) || dynamic_cast<const CoasterStationData*>(entity.get());
    SetShown(subCardGroup, ownedCard && isPart);
    SetText(subCardLabel, Localization::Instance()->GetLocalizedStringFromEnum<CardTypeToLocKey>(entity->cardType));
    SetShown(coasterMarker, coasterType != CoasterTypeEnum::None);
    SetText(coasterMarkerText, Localization::Instance()->GetLocalizedStringFromEnum<CoasterTypeToLocKey>(coasterType));
    // This comes last and may replace the level: 0 in how.level stands for the level that the
    // player has.
    ShowLevelAndCopies(how.level);
}

// ---- Its picture

engine::Color BaseCardUI::GetRarityColor(CardRarityEnum rarity) {
    // A rarity outside these four, such as the Special of the default colour card, falls through
    // to "grass". If the theme has no colour of that name the result is white.
    const char* const name = rarity == CardRarityEnum::Common      ? "common"
                             : rarity == CardRarityEnum::Rare      ? "rare"
                             : rarity == CardRarityEnum::Epic      ? "epic"
                             : rarity == CardRarityEnum::Legendary ? "legendary"
                                                                   : "grass";
    return engine::Theme::Current().FindColor(name).value_or(engine::Color::WHITE);
}

void BaseCardUI::SetLook(engine::Graphic* picture, PictureLook look) {
    if (!picture) return;
    // Material and colour are both set on each call, so nothing of an earlier look remains. Going
    // from Gray to Full, for example, takes the material off again and resets the tint to plain
    // white.
    picture->SetMaterial(look == PictureLook::Gray ? engine::Assets::Load<engine::Material>("VFX/UI_Grayscale") : nullptr);
    picture->SetColor(look == PictureLook::Silhouette ? engine::Theme::Current().FindColor("night").value_or(engine::Color::BLACK)
                                                      : engine::Color{1, 1, 1, look == PictureLook::Pale ? 0.5f : 1});
}

std::string BaseCardUI::GetUnlockText(const BaseCardData& card) {
    const Localization& texts = *Localization::Instance();
    // A scenario unlocks cards by day and other parks by level, so the two texts read different
    // fields of the card.
    if (SystemManager::IsPlayingScenario()) return texts.GetFormatted("view__park_entity_selection__day_required", card.dayUnlock);
    return texts.GetFormatted("view__park_entity_selection__level_required", card.levelUnlock);
}

// This asks the card, not the player's collection. Callers that care about ownership test
// ownedCard first.
bool BaseCardUI::IsLocked() const { return !entity->IsUnlocked(); }
// Colours are left out even if they name an achievement, since they have looks and texts of their
// own.
bool BaseCardUI::IsAchievementCard() const { return entity->cardType != CardTypeEnum::Color && !entity->achievementUnlock.empty(); }

void BaseCardUI::ShowPicture() {
    if (!parkEntityIcon) return;
    // A card without a picture leaves the old one in place, and the look below is still applied to
    // it.
    if (const auto picture = entity->GetImage()) parkEntityIcon->SetPicture(picture);
    // Achievement cards and photo booths without levels stay silhouettes until the player has
    // them, even when they are no longer locked.
    const bool isWon = !entity->HasLevel() && (IsAchievementCard() || dynamic_cast<const PhotoBoothData*>(entity.get()));
    const bool isColor = entity->cardType == CardTypeEnum::Color;  // grey or black, one would look like all others
    // The first match wins, and ownership comes first. An ordinary card that is missing but
    // unlocked ends up Gray, a missing colour Full, and the same colour while locked Pale.
    SetLook(parkEntityIcon, ownedCard             ? PictureLook::Full
                            : isColor             ? IsLocked() ? PictureLook::Pale : PictureLook::Full
                            : IsLocked() || isWon ? PictureLook::Silhouette
                                                  : PictureLook::Gray);
}

void BaseCardUI::ShowSeason() {
    if (!seasonalIcon) return;
    // An empty path means that there is no icon for this theme and season, so nothing is loaded
    // and the icon is hidden.
    const std::string path = CardDatabase::GetSeasonalThemeIconPath(entity->theme, entity->seasonal);
    const auto picture = path.empty() ? nullptr : engine::Assets::Load<engine::Picture>(path);
    SetShown(seasonalIcon, picture != nullptr);
    if (picture) seasonalIcon->SetPicture(picture);
    SetLook(seasonalIcon, ownedCard ? PictureLook::Full : IsLocked() ? PictureLook::Silhouette : PictureLook::Gray);
}

// ---- Its level and copies

void BaseCardUI::ShowLevelAndCopies(int32_t atLevel) {
    const bool hasLevel = entity->HasLevel();
    // A level given by the caller wins over the owned one. With an owned level of 4, atLevel 5
    // shows 5 and atLevel 0 shows 4. Without an owned card atLevel is taken as it is.
    shownLevel = atLevel > 0 || !ownedCard ? atLevel : ownedCard->Level();
    SetShown(levelGroup, hasLevel && ownedCard);
    // The gauge and the collection line take turns: a card with levels counts copies, one without
    // them says a sentence.
    SetShown(gauge, hasLevel);
    SetShown(collection, !hasLevel);
    if (!hasLevel) {
        SetShown(miniUpgradeIcon, false);
        SetShown(maxLevelIcon, false);
        return SetText(collection, GetCollectionLine());
    }
    // False keeps the level chosen above. True would put the owned level back in its place.
    UpdateLevelRelatedValues(false);
    if (ownedCard) return RefreshCardAmount(static_cast<float>(ownedCard->amount), false);
    // A card that the player lacks shows no copies against the number that the first merge takes,
    // over an empty bar.
    SetAmountText(0, entity->GetAmountToMerge(OwnedCard::LEVEL_VALUE_INITIAL), false);
    if (bar) bar->SetProgressBarFill(0);
    SetShown(miniUpgradeIcon, false);
    SetShown(maxLevelIcon, false);
}

// With refreshAmount the display catches up with the owned card in level and copies. Without it
// the label alone is written again from shownLevel.
void BaseCardUI::UpdateLevelRelatedValues(bool refreshAmount) {
    if (!ownedCard || !entity->HasLevel()) return;
    // The level has to be set before the amount, because RefreshCardAmount takes its goal from
    // shownLevel.
    if (refreshAmount) shownLevel = ownedCard->Level();
    SetLevelText(shownLevel);
    if (refreshAmount) RefreshCardAmount(static_cast<float>(ownedCard->amount), false);
}

// This writes the label and leaves shownLevel alone, so a level shown this way doesn't change the
// goal of the bar.
void BaseCardUI::SetLevelText(int32_t shown) { SetText(level, std::to_string(shown)); }

void BaseCardUI::SetAmountText(int32_t current, int32_t needed, bool playSound) {
    if (!amount) return;
    const auto format = [](int32_t value) { return Localization::Instance()->StringFormatGameCurrency(static_cast<float>(value)); };
    // A goal below 1 is left out: 7 copies with a goal of 20 give both numbers, with a goal of 0
    // just the 7.
    const std::string text = needed < 1 ? format(current) : format(current) + " / " + format(needed);
    // The old text is compared before it is replaced. While an amount counts up in fractions,
    // steps that give the same text make no sound.
    if (playSound && amount->GetText() != text) SoundManager::Play(&SoundBank::NumberIncrement);
    amount->SetText(text);
}

// At the last level the bar fills up to what can be kept for trading.
void BaseCardUI::RefreshCardAmount(float copies, bool playSound) {
    // copies is a fraction so that callers can count up smoothly. The text cuts it to a whole
    // number while the bar uses it as it is: 7.5 of 10 reads as 7 and fills three quarters.
    if (!ownedCard || !entity->HasLevel()) return;
    // The level on display decides here, while IsUpgradable below speaks of the owned card.
    const bool isMaxLevel = shownLevel >= entity->GetLevelAmount();
    const bool isUpgradable = !isMaxLevel && ownedCard->IsUpgradable();
    int32_t needed = isMaxLevel ? entity->GetMaxStored() : entity->GetAmountToMerge(shownLevel);
    // Dropping the goal to 0 removes it from the text and fills the bar below, so the card doesn't
    // look short of copies when it can be upgraded.
    if (isUpgradable && copies < static_cast<float>(needed)) needed = 0;  // the water park asks for no copies
    SetAmountText(static_cast<int32_t>(copies), needed, playSound);
    if (bar) {
        const auto name = isMaxLevel ? "sun" : isUpgradable ? "grass" : "sea";
        // 5 copies of 20 fill a quarter, and 30 of 20 stop at a full bar. The test for a goal
        // above 0 also keeps the division from dividing by zero.
        bar->SetProgressBarFill(needed > 0 ? std::clamp(copies / static_cast<float>(needed), 0.f, 1.f) : isUpgradable ? 1.f : 0.f);
        bar->SetProgressBarColor(engine::Theme::Current().FindColor(name).value_or(engine::Color::WHITE));
    }
    SetShown(miniUpgradeIcon, isUpgradable);
    SetShown(maxLevelIcon, isMaxLevel);
    // At the last level needed is the storage limit, so the icon is grey until the store is full.
    SetLook(maxLevelIcon, copies < static_cast<float>(needed) ? PictureLook::Gray : PictureLook::Full);
}

void BaseCardUI::DisableUpgradeArrowPulseAnimation() {
    // The icon may be missing, or have no ScaleFeedback on its object. Either way nothing happens.
    if (auto* const pulse = miniUpgradeIcon ? miniUpgradeIcon->Host().Get<ScaleFeedback>() : nullptr) pulse->SetEnabled(false);
}

// ---- What else it says

bool BaseCardUI::IsNew() const {
    const ParkState state = ParkEditor::GetCurrentParkState();
    const bool isForLandmark =
        state == ParkState::FairLandmarkMode || state == ParkState::HeliportLandmarkMode || state == ParkState::CorpCardTradingMode;
    // A park expert is new until the player has seen it. Other cards must also be marked new on
    // the owned copy. Parts of a blueprint and cards in the landmark modes get no badge.
    return ownedCard && !isBlueprintSubcard && !isForLandmark && !Account::Instance()->HasBeenSeenBefore(*entity) &&
           (entity->cardType == CardTypeEnum::ParkExpert || ownedCard->IsNewCard());
}

std::string BaseCardUI::GetCollectionLine() const {
    const bool isOwned = entity->IsCardOwned();
    // The order of the tests matters: an achievement skin gets the achievement text and never
    // reaches the skin's season or theme.
    if (entity->cardType == CardTypeEnum::SeasonPass) return {};
    if (dynamic_cast<const PhotoBoothData*>(entity.get()))
        return Localized(isOwned ? "park_entity__utilities__name__photo_booth" : "view__card__locked_photo_booth");
    if (IsAchievementCard()) return Localized(isOwned ? "card__achievement_statue__unlocked" : "card__achievement_statue__locked");
    if (entity->cardType == CardTypeEnum::Skin && isOwned) {
        const auto season = [](FilterEnum value) { return SeasonalManager::Instance()->GetSeasonLocalizedName(value); };
        return Localization::Instance()->GetFormatted(
            "enum__card_type__skin_theme",
            Localization::Instance()->GetLocalizedStringFromEnum<ThemeToLocKey>(entity->CardSeasonOrTheme(), season));
    }
    if (entity->cardType == CardTypeEnum::Color && isOwned)
        return Localization::Instance()->GetLocalizedStringFromEnum<CardTypeToLocKey>(entity->cardType);
    // Owned colours and skins have returned above, so this is reached just by those that are
    // missing.
    if (entity->cardType == CardTypeEnum::Color || entity->cardType == CardTypeEnum::Skin) return {};  // said by what is locked
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(entity.get());
    if (coaster && coaster->IsCoasterIncompleted()) return Localized("card__incomple_collection");
    return Localized(isBlueprintSubcard ? "card__owned" : "card__completed_collection");
}

// A designed one has its length: with too short a base track it says what it needs.
void BaseCardUI::InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool) {
    SetShown(gauge, false);
    SetShown(levelGroup, false);
    // Without a saved track there is no length to judge, so the line and the picture from ShowCard
    // stay.
    if (!blueprint.coasterSaveData) return;
    // A coaster of the player's own needs no card, so it is drawn in full even with no ownedCard.
    if (blueprint.IsCustomCoaster()) {
        SetShown(collection, false);
        return SetLook(parkEntityIcon, PictureLook::Full);
    }
    const bool isLongEnough = HasLongEnoughBaseTrack(blueprint);
    // This comes down to owned, or unlocked with too short a base track. A missing blueprint that
    // is locked, or whose track is long enough, has no line.
    SetShown(collection, (ownedCard || !IsLocked()) && (ownedCard || !isLongEnough));
    SetText(collection, isLongEnough ? GetCollectionLine()
                                     : Localization::Instance()->GetFormatted("view__build_menu__error__missing_base_track_level",
                                                                              GetRequiredBaseTrackLevel(blueprint)));
    // Too short a base track beats ownership here: even an owned blueprint is a silhouette until
    // the track is long enough.
    SetLook(parkEntityIcon, !isLongEnough || (IsLocked() && !ownedCard) ? PictureLook::Silhouette
                            : ownedCard                                 ? PictureLook::Full
                                                                        : PictureLook::Gray);
}

}  // namespace Kelvane::Orvo
