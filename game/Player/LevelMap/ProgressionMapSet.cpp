/*
 * Draws one piece of the road and the row of things its level brings. The scroller hands
 * PrepareForRevealAt an index and the level's data; it sets the star, lock and progress bar, then
 * shares the few places out among features, currencies and cards, with one ProgressionMapItem for
 * each. An item passes the look on to its LevelUnlockedItem and keeps in onTapped what a tap
 * opens. Elements are pooled, so a reveal must set anew whatever the former level may have left
 * behind.
 */
#include "game/Player/LevelMap/ProgressionMapSet.h"

#include <algorithm>
#include <utility>

#include "engine/input/Input.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Player/Account.h"
#include "game/Player/LevelMap/ProgressionMapPopups.h"
#include "game/Player/LevelUnlockedItem.h"
#include "game/Player/PlayerLevel.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ProgressionMapItem, content, button)
REFLECT(Kelvane::Orvo::ProgressionMapSet, levelText, experienceText, lock, experienceBubble, progress, items)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapSet, UI_ShowExperience)

namespace Kelvane::Orvo {

// A negative value becomes 0 before the cast, which would otherwise turn -1 into an enormous
// unsigned number.
static std::string Number(int32_t value) {
    return Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, value)));
}

// ---- One thing

void ProgressionMapItem::OnCreated() {
    // The handler looks up onTapped at the moment of the click, so the Show methods can replace it
    // without adding another handler to the button.
    if (button) button->OnClick().Add({this, [this] { onTapped(); }});
}

void ProgressionMapItem::ShowFeature(const DisplayedFeaturePerLevel& feature) {
    const auto picture = engine::Assets::Load<engine::Picture>("UI/Pictures/" + feature.spriteName);
    if (content) content->ShowNamed(picture, Localized(feature.identificationName));
    // The callback holds copies of the picture and the feature, because the reference may not
    // outlive this call. The texts are looked up at the tap.
    onTapped = {this, [picture, feature] {
                    ProgressionMapCardInfoPopup::Open({picture, Localized(feature.identificationName), "", Localized(feature.description)});
                }};
}

static std::string Describe(CurrencyTypeEnum currency, int32_t amount) {
    const Localization& texts = *Localization::Instance();
    if (currency == CurrencyTypeEnum::Fame) return texts.GetFormatted("level_map__about_fame", Number(amount));
    // Whatever is neither common nor rare is described as epic, so beyond Fame this must be given
    // stamps alone, as the PAID table does. A new currency there needs a branch here.
    const CardRarityEnum rarity = currency == CurrencyTypeEnum::StampCommon ? CardRarityEnum::Common
                                  : currency == CurrencyTypeEnum::StampRare ? CardRarityEnum::Rare
                                                                            : CardRarityEnum::Epic;
    return texts.GetFormatted("level_map__about_stamps", Number(amount), texts.GetLocalizedStringFromEnum<CardRarityToLocKey>(rarity));
}

void ProgressionMapItem::ShowCurrency(CurrencyTypeEnum currency, int32_t amount, int32_t level) {
    if (content) content->ShowCurrency(currency, amount);
    onTapped = {this, [currency, amount, level] {
                    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currency);
                    const char* const title = currency == CurrencyTypeEnum::Fame ? "shop_category__Fame" : "shop_category__Stamps";
                    ProgressionMapCardInfoPopup::Open({image ? image->CurrencySprite() : nullptr, Localized(title),
                                                       Localization::Instance()->GetFormatted("park_hub__locked", level),
                                                       Describe(currency, amount)});
                }};
}

void ProgressionMapItem::ShowCard(const std::shared_ptr<BaseCardData>& card) {
    if (content) content->ShowCard(*card, false);
    onTapped = {this, [card] {
                    ProgressionMapCardInfoPopup::Open({card->GetImage(), Localized(card->locNameId), "", Localized(card->locDescId)});
                }};
}

void ProgressionMapItem::ShowMoreCards(std::vector<std::shared_ptr<BaseCardData>> cards) {
    if (content)
        content->Show(engine::Assets::Load<engine::Picture>("UI/Pictures/CardPack"), "+" + Number(static_cast<int32_t>(cards.size())));
    // The count above must be read before the list is moved into the callback, or it would be 0.
    // The callback's list is const and is copied into the parameters, so that further taps still
    // find it.
    onTapped = {this, [cards = std::move(cards)] {
                    ModalPanelsManager::Instance()->RequestImmediateDisplay(
                        {.viewID = View::ProgressionMapExtraCardMenuView, .viewParameters = cards});
                }};
}

// ---- A level

float ProgressionMapSet::GetPlayersPlace() {
    // Piece 0 belongs to level 1, so level n has its middle at n - 0.5. A player on level 5 with a
    // quarter of the way done stands at 5 - 0.5 + 0.25 = 4.75.
    return static_cast<float>(Account::GetPlayerLevel()) - 0.5f + PlayerLevel::GetCurrentLevelProgress();
}

void ProgressionMapSet::PrepareForRevealAt(int32_t newIndex, const ProgressionMapLevel& element) {
    index = newIndex;
    level = element.level;
    SetText(levelText, Number(level));
    SetShown(lock, Account::GetPlayerLevel() < level);
    // A pooled element may still have the bubble open from the level it showed before.
    SetShown(experienceBubble, false);
    // The bar gets the part of the road that lies within this piece. With the player at 4.75,
    // index 3 is full, index 4 is filled to 0.75 and index 5 is empty.
    if (progress) progress->SetProgressBarFill(std::clamp(GetPlayersPlace() - static_cast<float>(index), 0.f, 1.f));
    if (!items) return;

    // The order here is the order on screen. Counting and showing must both use the same test,
    // amount > 0, because the number of rows made below depends on it.
    constexpr std::pair<CurrencyTypeEnum, int32_t PlayerLevelData::*> PAID[] = {
        {CurrencyTypeEnum::Fame, &PlayerLevelData::aquaCoins},
        {CurrencyTypeEnum::StampCommon, &PlayerLevelData::commonStamp},
        {CurrencyTypeEnum::StampRare, &PlayerLevelData::rareStamp},
        {CurrencyTypeEnum::StampEpic, &PlayerLevelData::epicStamp}};
    const auto currencies =
        static_cast<int32_t>(std::ranges::count_if(PAID, [&](const auto& one) { return element.rewards.*one.second > 0; }));
    const int32_t features = static_cast<int32_t>(element.features.size()), cards = static_cast<int32_t>(element.cards.size());
    // One feature and two currencies leave 6 - 2 - 2 = 2 places. Five cards then give one single
    // card and a last item reading +4; two cards would both be shown. Three features use up all
    // places, yet one is still kept for the cards, so the row can grow past PLACES.
    const int32_t room = std::max(1, PLACES - PLACES_OF_FEATURE * features - currencies);
    const int32_t single = cards <= room ? cards : room - 1;
    const auto shown = items->Resize<ProgressionMapItem>(static_cast<size_t>(features + currencies + std::min(cards, room)));
    auto item = shown.begin();
    for (const DisplayedFeaturePerLevel& feature : element.features) (*item++)->ShowFeature(feature);
    for (const auto& [currency, amount] : PAID)
        if (element.rewards.*amount > 0) (*item++)->ShowCurrency(currency, element.rewards.*amount, level);
    for (int32_t i = 0; i < single; ++i) (*item++)->ShowCard(element.cards[static_cast<size_t>(i)]);
    // This happens only with more cards than room. Resize counted one row beyond the single cards
    // for it, and the iterator stands on that row now.
    if (single < cards) (*item)->ShowMoreCards({element.cards.begin() + single, element.cards.end()});
}

void ProgressionMapSet::UI_ShowExperience() {
    const bool isNext = level == Account::GetPlayerLevel() + 1;
    // The table holds totals from the first level on, while PlayerXP counts from the current
    // level. If level 5 takes 1000 in all, level 6 takes 1500 and the player has 200, the bubble
    // on level 6 reads 1200 / 1500. The other levels show just their total, without this sum.
    const int32_t now = PlayerLevel::GetPreviousXpNeeded(level - 1) + Account::Instance()->PlayerXP();
    SetText(experienceText, (isNext ? Number(now) + " / " : "") + Number(PlayerLevel::GetPreviousXpNeeded(level)));
    SetShown(experienceBubble, true);
}

void ProgressionMapSet::OnUpdate() {
    // Just the start of a touch, anywhere on the screen, hides the bubble; a finger that is held
    // or moves does not.
    const auto hasBegun = [](const engine::Touch& touch) { return touch.phase == engine::TouchPhase::Began; };
    if (experienceBubble && experienceBubble->IsActive() && std::ranges::any_of(engine::Input::Touches(), hasBegun))
        experienceBubble->SetActive(false);
}

}  // namespace Kelvane::Orvo
