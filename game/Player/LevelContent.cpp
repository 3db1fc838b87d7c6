/*
 * Fills the panel that shows what one player level brings. Show clears the former items, adds one
 * for each currency and then the cards that still have room, and sets the headings and a note to
 * match. Both kinds share the list unlockItems, so the order of these steps matters. LetStampsFly
 * later goes through the same list to start the flight of the stamps from where they are shown.
 */
#include "game/Player/LevelContent.h"

#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/ContentPerLevel.h"
#include "game/Player/LevelUnlockedItem.h"
#include "game/Player/PlayerLevel.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(LevelContent, nextLevelReceiveCurrenciesLabel, nextLevelUnlockLabel, nextLevelUnlocksNothingLabel, received, unlocked,
        currenciesReceiveContainer, levelUnlockItemsContainer, levelUnlockedItem)

namespace {

// Also the order in which they stand in the row.
constexpr CurrencyTypeEnum PAID[] = {CurrencyTypeEnum::Fame, CurrencyTypeEnum::StampCommon, CurrencyTypeEnum::StampRare,
                                     CurrencyTypeEnum::StampEpic};

std::vector<ProgressionMapCardData> CardsOf(int32_t level) {
    if (!CardDatabase::IsLoaded()) return {};
    const ContentPerLevel content = CardDatabase::InitializeContentPerLevel(SystemManager::Instance()->GameDataProvider());
    // Level 1 lies at index 0. With 50 levels the list has 49 entries, so level 50 gives index 49
    // and no cards. Level 0 would wrap round to a huge index, but is turned away by both checks.
    const auto index = static_cast<size_t>(level - 1);
    return level > 0 && index < content.cards.size() ? content.cards[index].levelSpecificItems : std::vector<ProgressionMapCardData>();
}

}  // namespace

// Gives null if the template or the parent is not set, or if the template has no
// LevelUnlockedItem. Only real items enter the list, which the counts in Show rely on.
LevelUnlockedItem* LevelContent::Add(engine::SceneObject* parent) {
    auto* const item = levelUnlockedItem && parent ? levelUnlockedItem->Instantiate(parent).Get<LevelUnlockedItem>() : nullptr;
    if (item) unlockItems.push_back(item);
    return item;
}

void LevelContent::Show(int32_t level) {
    // The list is emptied first, and an item that is already gone is passed over.
    for (const auto& item : std::exchange(unlockItems, {}))
        if (item) item->Host().Destroy();
    const bool isLocked = level > Account::GetPlayerLevel();

    for (const CurrencyTypeEnum currency : PAID)
        if (const int32_t amount = PlayerLevel::GetCurrencyLevelRewardsOfType(currency, level); amount > 0)
            if (LevelUnlockedItem* const item = Add(currenciesReceiveContainer)) item->ShowCurrency(currency, amount);
    // Has to be read before the cards are added, as they go into the same list.
    const bool hasCurrencies = !unlockItems.empty();

    const auto cards = CardsOf(level);
    // With 3 currencies and 5 cards, 3 places are left: 3 cards are shown and the note tells of 2
    // more. There are at most 4 currencies, so the subtraction cannot go below 2.
    const size_t single = std::min(cards.size(), MOST_ITEMS - unlockItems.size());
    for (size_t i = 0; i < single; ++i)
        if (LevelUnlockedItem* const item = Add(levelUnlockItemsContainer)) item->ShowCard(*cards[i].card, isLocked);

    SetShown(received, hasCurrencies);
    SetShown(unlocked, !cards.empty());
    const std::string start = "view__main_hud__tooltip__player_level__";
    SetTextOrHide(nextLevelReceiveCurrenciesLabel,
                  hasCurrencies ? Localized(start + (isLocked ? "next_level_receive" : "you_ve_received")) : "");
    SetTextOrHide(nextLevelUnlockLabel, cards.empty() ? "" : Localized(start + (isLocked ? "next_level_unlock" : "you_ve_unlocked")));
    std::string note;
    // One label serves for three notes, and the first that applies wins: nothing to show at all,
    // then cards that found no room, then what fame is for. With none of them the label is hidden.
    if (unlockItems.empty())
        note = Localized(SystemManager::IsPlayingWaterPark() ? "view__level_up__unlock_message_wp" : "view__level_up__unlock_nothing");
    else if (cards.size() > single)
        note = Localization::Instance()->GetFormatted("view__level_up__unlock_more", static_cast<int32_t>(cards.size() - single));
    else if (const int32_t fame = PlayerLevel::GetCurrencyLevelRewardsOfType(CurrencyTypeEnum::Fame, level);
             fame > 0 && !Account::Instance()->CanAccessWaterpark())  // nobody has told yet what it is for
        note = Localization::Instance()->GetFormatted("level_map__about_fame", fame);
    SetTextOrHide(nextLevelUnlocksNothingLabel, note);
}

void LevelContent::LetStampsFly() const {
    for (const auto& item : unlockItems) {
        // Fame and cards stay where they are; only the three kinds of stamps fly.
        const CurrencyTypeEnum currency = item ? item->Currency() : CurrencyTypeEnum::None;
        if (currency == CurrencyTypeEnum::StampCommon || currency == CurrencyTypeEnum::StampRare || currency == CurrencyTypeEnum::StampEpic)
            EventSystem::Dispatch<GameplayEvent::CurrencyReceivedFromLevelUp>(
                CurrencyCelebrationData{.currencyType = currency, .celebrationOrigin = item->Host().Position()});
    }
}

}  // namespace Kelvane::Orvo
