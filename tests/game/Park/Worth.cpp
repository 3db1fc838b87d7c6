/*
 * Turns what a player owns into a map from readable names to texts, so that two moments can be
 * compared without knowing the types behind them. Count fills the map from the wallet, the
 * account, the season and the scenarios, and CountPark adds what needs a loaded park. Compare
 * lists the differences between two counts. PassOverNews may be called on the earlier count first,
 * to take over changes that come with time and are no loss.
 */
#include "tests/game/Park/Worth.h"

#include <algorithm>

#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Missions/Mission.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "tests/game/ParkEditor/Belongings.h"

namespace Kelvane::Orvo {

// The names are keys that other code looks up: the tour reads coins, tickets, fame and hearts, and
// PassOverNews reads stars. With at(), a renamed key throws.
constexpr std::pair<const char*, CurrencyTypeEnum> MONEY[]{
    {"coins", CurrencyTypeEnum::Coin},
    {"tickets", CurrencyTypeEnum::Ticket},
    {"hearts", CurrencyTypeEnum::Heart},
    {"fame", CurrencyTypeEnum::Fame},
    {"common stamps", CurrencyTypeEnum::StampCommon},
    {"rare stamps", CurrencyTypeEnum::StampRare},
    {"epic stamps", CurrencyTypeEnum::StampEpic},
    {"corporation coins", CurrencyTypeEnum::CorpCoin},
    {"tokens", CurrencyTypeEnum::QuintoraTokens},
    {"stars", CurrencyTypeEnum::CorpChallengeStar},
};

// Things not owned get no entry instead of a zero, and Compare shows them as "none".
static void CountPark(std::map<std::string, std::string>& items) {
    for (const auto& [card, count] : Belongings::Count().count) items["built " + card] = std::to_string(count);
    for (const auto& card : CardInventory::Instance()->Cards())  // but for the one that comes by itself to who is known to a network
        if (card->entityData->identificationName != "Utilities_PhotoBooth")
            items["card " + card->entityData->identificationName] =
                std::to_string(card->amount) + " of level " + std::to_string(card->Level());
    if (const auto land = ParkExpansionManager::Instance()) items["land"] = std::to_string(land->CountUnlockedParkExpansions());
    if (const auto achievements = AchievementManager::Instance())
        for (const AchievementData& one : achievements->Achievements())
            if (achievements->GetProgress(one).state == AchievementState::Closed) items["achievement " + one.assetName] = "claimed";
    if (const auto missions = MissionManager::Instance())
        for (size_t slot = 0; slot < missions->Missions().size(); ++slot)
            if (const auto& mission = missions->Missions()[slot]; mission && mission->IsClaimable())
                items["done mission " + std::to_string(slot)] = mission->Row().missionId;
    if (const auto experts = ExpertsManager::Instance()) items["places for experts"] = std::to_string(experts->GetUnlockedSlotsCount());
    if (Account::Instance()->HasSeasonPass()) items["season's pass"] = "bought";
    // A track is judged by its length alone, under the coaster's unique id.
    for (const auto& coaster : Park::Instance()->GetAllBYOCoasters())
        if (const auto& track = coaster->GetBrick<CoasterBrick>()->track)  // its blueprints may have been closed without a choice
            items["track " + std::to_string(coaster->UniqueId())] = std::to_string(track->Length());
    // The heliport is asked only in the main park, so elsewhere an order is missing from the
    // count.
    if (const auto landmarks = SystemManager::IsPlayingMainPark() ? LandmarksManager::Instance() : nullptr)
        if (const auto ordered = landmarks->GetHeliport().GetOrderedCard()) items["ordered"] = ordered->identificationName;
}

Worth Worth::Count() {
    Worth worth;
    auto& items = worth.items;
    for (const auto& [name, currency] : MONEY) items[name] = std::to_string(Wallet::Instance()->GetCurrencyOfType(currency));
    const Account& account = *Account::Instance();
    items["level"] = std::to_string(account.playerLevel) + " and " + std::to_string(account.PlayerXP());
    if (auto* const way = SeasonalManager::Instance()->Current() ? SeasonalManager::Instance()->EventMilestoneTracker() : nullptr)
        for (size_t number = 1; number <= way->Milestones().size(); ++number)
            for (const RewardTrack track : {RewardTrack::Free, RewardTrack::Paid})
                if (way->IsClaimed(static_cast<int32_t>(number), track))
                    items["milestone " + std::to_string(number) + (track == RewardTrack::Paid ? " of the pass" : "")] = "claimed";
    for (int32_t scenario = 0; scenario < 16; ++scenario)
        if (const int32_t medals = ScenarioManager::GetResult(static_cast<ScenarioType>(scenario)); medals >= 0)
            items["medals of scenario " + std::to_string(scenario)] = std::to_string(medals);
    // Without an inventory no park is loaded to count, and the rest of the worth stands alone.
    if (CardInventory::Instance()) CountPark(items);
    return worth;
}

// Changes this count, the earlier one, and leaves later as it is. Without isLongAgo, missions
// newly done are added, but one that has vanished stays and still shows as a difference.
void Worth::PassOverNews(const Worth& later, bool isLongAgo) {
    const auto isDone = [](const auto& item) { return item.first.starts_with("done mission "); };
    const auto ends = [&](const auto& item) { return item.first == "stars" || isDone(item); };
    // Erased first because insert below keeps an entry that is already there. With 5 stars before
    // and 0 later, only the erasing lets the 0 in.
    if (isLongAgo) std::erase_if(items, ends);
    // Plain assignment, so it replaces the old number even when little time has passed.
    if (!CorporationManager::Instance()->IsMember()) items["stars"] = later.items.at("stars");  // who leaves it leaves them, saved or not
    for (const auto& item : later.items)
        if (isDone(item) || (isLongAgo && ends(item))) items.insert(item);
}

std::string Worth::Compare(const Worth& before, const Worth& after) {
    std::string changes;
    const auto find = [](const Worth& worth, const std::string& name) {
        const auto item = worth.items.find(name);
        return item == worth.items.end() ? std::string("none") : item->second;
    };
    std::map<std::string, std::string> all = before.items;
    // Only the names matter here: the union also finds items that exist on one side alone. The
    // values are looked up again in each count.
    all.insert(after.items.begin(), after.items.end());
    for (const auto& [name, unused] : all)
        if (find(before, name) != find(after, name)) changes += name + ": " + find(before, name) + " -> " + find(after, name) + "\n";
    return changes;
}

}  // namespace Kelvane::Orvo
