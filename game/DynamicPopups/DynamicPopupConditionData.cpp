/*
 * Decides whether a pop-up may come to the player now, by following ids through the condition
 * tables. ArePopupConditionsMet finds the row with the pop-up's name, goes on to the group that it
 * names and hands each id of that group to IsTestMet. That fetches the table of the kind, finds
 * the row and calls its IsMet, which compares the row's fields with the state of the account,
 * wallet, shop and other systems. Nothing is remembered between calls, so an answer holds for the
 * moment it was asked. The date rows alone are prepared beforehand, in AfterRead.
 */
#include "game/DynamicPopups/DynamicPopupConditionData.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/DynamicPopups/ContextualOfferView.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"

namespace Kelvane::Orvo {

// The members listed are those that reflection knows of a row. activeIntervals of the date row is
// not among them, because AfterRead derives it from activityPeriods.
REFLECT(DynamicPopupConditionData, popupID, andConditionID)
REFLECT_ROW(DynamicPopupConditionData, .table = "JSONFileDynamicPopups/Conditions/PopUpConditions")
REFLECT(DynamicPopupAndConditionData, andConditionID, playerLevelConditionID, playerCoinsConditionID, playerTicketsConditionID,
        cardLevelConditionID, vipConditionID, playerMoneySpentConditionID, scenarioAccessConditionID, dateConditionID, seasonConditionID,
        seasonPassConditionID, alreadyBoughtConditionID, dayCountConditionID, madeInAppPurchaseConditionID, watchAnAdConditionID,
        popupShownConditionID, isFeatureActiveConditionID, playerCountriesConditionID, contextualOffersSeenConditionID)
REFLECT_ROW(DynamicPopupAndConditionData, .table = "JSONFileDynamicPopups/Conditions/PopUpAndConditions")

REFLECT(DynamicPopupPlayerLevelConditionData, playerLevelConditionID, operatorType, level)
REFLECT_ROW(DynamicPopupPlayerLevelConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerLevelCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupPlayerCoinsConditionData, playerCoinsConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupPlayerCoinsConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerCoinsCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupPlayerTicketsConditionData, playerTicketsConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupPlayerTicketsConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerTicketsCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupCardLevelConditionData, cardLevelConditionID, cardName, operatorType, level)
REFLECT_ROW(DynamicPopupCardLevelConditionData, .table = "JSONFileDynamicPopups/Conditions/CardLevelCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupVIPConditionData, vipConditionID, vipStatus)
REFLECT_ROW(DynamicPopupVIPConditionData, .table = "JSONFileDynamicPopups/Conditions/VIPCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupPlayerMoneySpentConditionData, playerMoneySpentConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupPlayerMoneySpentConditionData, .table = "JSONFileDynamicPopups/Conditions/PlayerMoneySpentCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupScenarioAccessConditionData, scenarioAccessConditionID, scenarioName)
REFLECT_ROW(DynamicPopupScenarioAccessConditionData, .table = "JSONFileDynamicPopups/Conditions/ScenarioAccessCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupDateConditionData, dateConditionID, activityPeriods)
REFLECT_ROW(DynamicPopupDateConditionData, .table = "JSONFileDynamicPopups/Conditions/DateCondition")
REFLECT(DynamicPopupSeasonConditionData, seasonConditionID, season)
REFLECT_ROW(DynamicPopupSeasonConditionData, .table = "JSONFileDynamicPopups/Conditions/SeasonCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupSeasonPassConditionData, seasonPassConditionID, seasonPassStatus)
REFLECT_ROW(DynamicPopupSeasonPassConditionData, .table = "JSONFileDynamicPopups/Conditions/SeasonPassCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupAlreadyBoughtConditionData, alreadyBoughtConditionID, showIfAlreadyBought, packIdToBuy)
REFLECT_ROW(DynamicPopupAlreadyBoughtConditionData, .table = "JSONFileDynamicPopups/Conditions/AlreadyBoughtCondition")
REFLECT(DynamicPopupPlayedDaysMinimumCount, dayCountConditionID, minimumDayCount)
REFLECT_ROW(DynamicPopupPlayedDaysMinimumCount, .table = "JSONFileDynamicPopups/Conditions/DayCountCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupHasMadeInAppPurchaseCondition, madeInAppPurchaseConditionID, hasMadeInAppPurchase)
REFLECT_ROW(DynamicPopupHasMadeInAppPurchaseCondition, .table = "JSONFileDynamicPopups/Conditions/MadeInAppPurchaseCondition",
            .zeroWhenMissing = true)
REFLECT(DynamicPopupHasWatchedAdCondition, watchAnAdConditionID, hasWatchedAd)
REFLECT_ROW(DynamicPopupHasWatchedAdCondition, .table = "JSONFileDynamicPopups/Conditions/WatchAnAdCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupHasPopupShownCondition, popupShownConditionID, wasPopupShown, popupName)
REFLECT_ROW(DynamicPopupHasPopupShownCondition, .table = "JSONFileDynamicPopups/Conditions/PopupShownCondition", .zeroWhenMissing = true)
REFLECT(FeatureStatesCondition, isFeatureActiveConditionID, feature)
REFLECT_ROW(FeatureStatesCondition, .table = "JSONFileDynamicPopups/Conditions/FeatureStatesPopupCondition")
REFLECT(DynamicPopupPlayerCountryCondition, playerCountriesConditionID, countryCodes)
REFLECT_ROW(DynamicPopupPlayerCountryCondition, .table = "JSONFileDynamicPopups/Conditions/PlayerCountryCondition", .zeroWhenMissing = true)
REFLECT(DynamicPopupContextualOffersSeenData, contextualOffersSeenConditionID, operatorType, amount)
REFLECT_ROW(DynamicPopupContextualOffersSeenData, .table = "JSONFileDynamicPopups/Conditions/ContextualOffersSeenCondition",
            .zeroWhenMissing = true)

void DynamicPopupDateConditionData::AfterRead() {
    // Emptied first, so that no interval of an earlier read can stay beside the new ones.
    activeIntervals.clear();
    if (DateUtils::TryParseDateIntervalList(activityPeriods, activeIntervals)) return;
    DebugTools::LogError("Errors occurred, cleared ALL activityPeriods for condition ID {0}", dateConditionID);
    // The parse may have stored some periods before it met the bad one. They go too: of three
    // periods with one unreadable, none is left rather than two.
    activeIntervals.clear();
}

// ---- What is asked of the player

template <typename T>
static bool Compare(T player, OperatorTypeEnum operatorType, T wanted) {
    // The player's value stands on the left and the row's on the right: GreaterThan with 7 against
    // 5 is true, with 5 against 5 false. Both have to be of one type T, so a caller with mixed
    // types must cast first.
    switch (operatorType) {
        case OperatorTypeEnum::Equal:
            return player == wanted;
        case OperatorTypeEnum::GreaterThan:
            return player > wanted;
        case OperatorTypeEnum::GreaterThanOrEqual:
            return player >= wanted;
        case OperatorTypeEnum::LessThan:
            return player < wanted;
        case OperatorTypeEnum::LessThanOrEqual:
            return player <= wanted;
        // A value that is none of the five operators fails the test, so the pop-up stays away
        // instead of coming to everybody.
        default:
            return false;
    }
}

// Gives a reference to the account's record, so the tests read its present state. The account has
// to exist by then, as the pointer is used without a check.
static const AccountSaveData& Player() { return Account::Instance()->GetRecord(); }

static bool CompareMoney(CurrencyTypeEnum currency, OperatorTypeEnum operatorType, int32_t amount) {
    // The wallet counts in uint64_t and the row in int32_t. A negative amount is raised to 0
    // before the cast, because -5 would otherwise turn into 18446744073709551611 and no balance
    // could reach it.
    return Compare(Wallet::Instance()->GetCurrencyOfType(currency), operatorType, static_cast<uint64_t>(std::max(0, amount)));
}

// With LessThan and level 10 this is met at level 9 and no longer at 10.
bool DynamicPopupPlayerLevelConditionData::IsMet() const { return Compare(Account::GetPlayerLevel(), operatorType, level); }
bool DynamicPopupPlayerCoinsConditionData::IsMet() const { return CompareMoney(CurrencyTypeEnum::Coin, operatorType, amount); }
bool DynamicPopupPlayerTicketsConditionData::IsMet() const { return CompareMoney(CurrencyTypeEnum::Ticket, operatorType, amount); }

bool DynamicPopupCardLevelConditionData::IsMet() const {
    // Without an inventory, or when the player doesn't own the card, there is no level to compare.
    // The test then fails for each operator, so LessThan 5 is not met by a player who lacks the
    // card.
    const auto card = CardInventory::HasInstance() ? CardInventory::Instance()->GetOwnedCardById(cardName) : nullptr;
    return card && Compare(card->Level(), operatorType, level);
}

// An equality, so vipStatus false asks for a player who is not VIP. To leave the matter open, a
// group has -1 as its id.
bool DynamicPopupVIPConditionData::IsMet() const { return Account::Instance()->IsVIP() == vipStatus; }

bool DynamicPopupPlayerMoneySpentConditionData::IsMet() const {
    // Rounding up comes before the comparison: a spending of 4.99 counts as 5, so GreaterThan 4 is
    // met and LessThan 5 is not.
    return Compare(engine::CeilToInteger(SystemManager::Instance()->OnlineProfile.playerSpending), operatorType, amount);
}

bool DynamicPopupScenarioAccessConditionData::IsMet() const { return true; }

bool DynamicPopupDateConditionData::IsMet() const {
    // Uses the parsed intervals and not the text, so AfterRead must have run on the row before it
    // is asked.
    return DateUtils::IsWithinIntervals(TimeManager::Instance().GetDateTime(), activeIntervals);
}

// A row names one season and a group names one season row, so a single group can't ask for either
// of two seasons.
bool DynamicPopupSeasonConditionData::IsMet() const { return SeasonalManager::Instance()->CurrentSeason() == season; }
bool DynamicPopupSeasonPassConditionData::IsMet() const { return Account::Instance()->HasSeasonPass() == seasonPassStatus; }

bool DynamicPopupAlreadyBoughtConditionData::IsMet() const {
    // Fails in one case alone: the flag is false, the pack is known, the shop exists and the pack
    // was bought. With showIfAlreadyBought true the test is met whether it was bought or not, so
    // the flag doesn't demand a purchase. The check of pack has to stay before the last term,
    // which dereferences it.
    const auto pack = Shop::GetShopPackOfId(packIdToBuy);
    return showIfAlreadyBought || !pack || !Shop::HasInstance() || !Shop::Instance()->WasPackPurchased(*pack);
}

// The minimum itself is enough: minimumDayCount 3 is met on a count of 3.
bool DynamicPopupPlayedDaysMinimumCount::IsMet() const { return Player().loggedInDaysCount >= minimumDayCount; }
// Here, too, false is a demand of its own: it asks for a player without a purchase.
bool DynamicPopupHasMadeInAppPurchaseCondition::IsMet() const { return Player().hasMadeInAppPurchase == hasMadeInAppPurchase; }
bool DynamicPopupHasWatchedAdCondition::IsMet() const { return Player().hasWatchedAnAd == hasWatchedAd; }

bool DynamicPopupHasPopupShownCondition::IsMet() const {
    const DynamicPopupSystem* const popups = DynamicPopupSystem::Instance();
    // Without the pop-up system a pop-up counts as not shown, which meets a row with wasPopupShown
    // false. The total is asked and not the count of the period, since IsTired sets the latter
    // back to 0. A pop-up that names itself with wasPopupShown false thus stops coming by itself
    // once it has been shown.
    return (popups && popups->GetTotalTimesSeen(popupName) > 0) == wasPopupShown;
}

// Met while the feature is active; the row has no flag to ask for the opposite.
bool FeatureStatesCondition::IsMet() const { return FeatureStateManager::Instance().IsFeatureActive(feature); }

bool DynamicPopupPlayerCountryCondition::IsMet() const {
    std::vector<std::string> countries;
    // The text is split anew at each question. Trimming turns "CA, US" into "CA" and "US"; with
    // the space left in, the second would be " US" and equal no country code.
    DateUtils::TryParseList(countryCodes, countries, [](std::string_view text) { return std::optional(std::string(engine::Trim(text))); });
    // The whole code must be equal, and a list that stayed empty fails.
    return std::ranges::find(countries, SystemManager::Instance()->GetCountryCode()) != countries.end();
}

// With LessThan and amount 3 this is met after 0, 1 or 2 offers and fails from the third on.
bool DynamicPopupContextualOffersSeenData::IsMet() const { return Compare(ContextualOfferView::OffersSeenCount(), operatorType, amount); }

// ---- All tests of a pop-up

namespace {

// Searches from the front, so of several rows with the same id the first one counts. The result
// points at an element of rows, which is why the callers keep the rows in a local for as long as
// they use it.
template <class T, class Row>
const Row* FindRow(const TableRows<Row>& rows, T Row::*id, const T& wanted) {
    const auto found = std::ranges::find(rows, wanted, id);
    if (found != rows.end()) return &*found;
    return nullptr;
}

// The row that the group names, or -1 for no test of this kind.
template <class Row>
bool IsTestMet(IGameDataProvider& tables, int32_t Row::*id, int32_t wanted) {
    // Left before the table is fetched, so -1 is never taken for a missing row and writes no error
    // line.
    if (wanted == -1) return true;
    const auto rows = tables.GetNonNullInstances<Row>();
    const Row* const row = FindRow(rows, id, wanted);
    if (!row) DebugTools::LogError("The condition {0} of a pop-up is in no row of {1}", wanted, engine::TypeOf<Row>().name);
    // A wrong id in the data hides the pop-up rather than dropping the test and showing it to
    // players it wasn't meant for.
    return row && row->IsMet();
}

}  // namespace

bool ArePopupConditionsMet(const std::string& popupName, IGameDataProvider& tables) {
    const auto popups = tables.GetNonNullInstances<DynamicPopupConditionData>();
    const auto* const popup = FindRow(popups, &DynamicPopupConditionData::popupID, popupName);
    // No error line here: a pop-up that is only requested by name through RequestDynamicPopup
    // needs no row, as that way asks no conditions.
    if (!popup) return false;
    const auto groups = tables.GetNonNullInstances<DynamicPopupAndConditionData>();
    const auto* const group = FindRow(groups, &DynamicPopupAndConditionData::andConditionID, popup->andConditionID);
    // Unlike a missing pop-up row this is a fault of the data, because the row exists and names a
    // group that doesn't.
    if (!group) {
        DebugTools::LogError("The pop-up {0} has no conditions", popupName);
        return false;
    }
    // Row is deduced from the member pointer, so the pointer chooses both the table and the id
    // column. With vipConditionID and 12 it looks for row 12 among the
    // DynamicPopupVIPConditionData rows.
    const auto isMet = [&]<class Row>(int32_t Row::*id, int32_t wanted) { return IsTestMet(tables, id, wanted); };
    // The chain stops at the first test that fails. If the level is too low, the later tables are
    // not fetched and their missing rows are not logged. A group with -1 throughout is met by
    // everyone. A new kind of test needs its id in the group with -1 as default, that id in the
    // group's REFLECT list, a row type with IsMet, and a term here.
    return isMet(&DynamicPopupPlayerLevelConditionData::playerLevelConditionID, group->playerLevelConditionID) &&
           isMet(&DynamicPopupPlayerCoinsConditionData::playerCoinsConditionID, group->playerCoinsConditionID) &&
           isMet(&DynamicPopupPlayerTicketsConditionData::playerTicketsConditionID, group->playerTicketsConditionID) &&
           isMet(&DynamicPopupCardLevelConditionData::cardLevelConditionID, group->cardLevelConditionID) &&
           isMet(&DynamicPopupVIPConditionData::vipConditionID, group->vipConditionID) &&
           isMet(&DynamicPopupPlayerMoneySpentConditionData::playerMoneySpentConditionID, group->playerMoneySpentConditionID) &&
           isMet(&DynamicPopupScenarioAccessConditionData::scenarioAccessConditionID, group->scenarioAccessConditionID) &&
           isMet(&DynamicPopupDateConditionData::dateConditionID, group->dateConditionID) &&
           isMet(&DynamicPopupSeasonConditionData::seasonConditionID, group->seasonConditionID) &&
           isMet(&DynamicPopupSeasonPassConditionData::seasonPassConditionID, group->seasonPassConditionID) &&
           isMet(&DynamicPopupAlreadyBoughtConditionData::alreadyBoughtConditionID, group->alreadyBoughtConditionID) &&
           isMet(&DynamicPopupPlayedDaysMinimumCount::dayCountConditionID, group->dayCountConditionID) &&
           isMet(&DynamicPopupHasMadeInAppPurchaseCondition::madeInAppPurchaseConditionID, group->madeInAppPurchaseConditionID) &&
           isMet(&DynamicPopupHasWatchedAdCondition::watchAnAdConditionID, group->watchAnAdConditionID) &&
           isMet(&DynamicPopupHasPopupShownCondition::popupShownConditionID, group->popupShownConditionID) &&
           isMet(&FeatureStatesCondition::isFeatureActiveConditionID, group->isFeatureActiveConditionID) &&
           isMet(&DynamicPopupPlayerCountryCondition::playerCountriesConditionID, group->playerCountriesConditionID) &&
           isMet(&DynamicPopupContextualOffersSeenData::contextualOffersSeenConditionID, group->contextualOffersSeenConditionID);
}

}  // namespace Kelvane::Orvo
