/*
 * Keeps the published numbers and name of a player and moves them to and from the saved record.
 * ForEachNumber pairs the fields of both sides once, and CopyProgress and CompileSaveData pass it
 * a lambda that copies in one direction or the other. Saving first refreshes the numbers from
 * account, wallet and park and then builds the record, so account and wallet must exist, which
 * IsGameLoaded checks. Loading goes the other way and leaves the object as it is when there is no
 * record.
 */
#include "game/Backend/PlayerBasicInfo.h"

#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {
namespace {

bool IsGameLoaded() { return Account::Instance() && Wallet::Instance(); }

// What stands in both, one list for both ways.
template <class Record, class Use>
void ForEachNumber(PlayerBasicInfo& player, Record& record, Use use) {
    // A number that is to be both saved and loaded needs a line here; the player's field comes
    // first, the record's second.
    use(player.Level, record.playerLevel);
    use(player.VIP, record.VIP);
    use(player.ParkValue, record.parkValueUL);
    use(player.WaterParkValue, record.waterParkValueUL);
    use(player.MainParkValue, record.mainParkValue);
    use(player.ScenarioGoldMedalsParkValue, record.scenarioGoldMedalsParkValue);
    use(player.ScenarioSilverMedalsParkValue, record.scenarioSilverMedalsParkValue);
    use(player.ScenarioBronzeMedalsParkValue, record.scenarioBronzeMedalsParkValue);
    use(player.Coins, record.coinsUL);
    use(player.Tickets, record.ticketsUL);
    use(player.MiniGamesScore, record.miniGamesScore);
    use(player.isPlayingBigPark, record.isPlayingBigPark);
    use(player.totalOwnedParkExpansions, record.totalOwnedParkExpansions);
    use(player.biggerParkAnnouncementLaunchCount, record.biggerParkAnnouncementLaunchCount);
}

}  // namespace

engine::Found<PlayerBasicInfo> PlayerBasicInfo::Instance() {
    const SocialPlatformsManager* const account = SocialPlatformsManager::Instance();
    return account ? account->playerBasicInfo.get() : nullptr;
}

// An empty id becomes "N/A", so playfabId is never empty.
void PlayerBasicInfo::SetPlayfabId(const std::string& id) { playfabId = id.empty() ? UNKNOWN_PLAYER_ID : id; }

std::string PlayerBasicInfo::PlayerName() const {
    return HasName() ? PlayerNicknameHandler::RemoveRandomIDFromNickname(playerName) : playfabId;
}
std::string PlayerBasicInfo::FullPlayerName() const { return HasName() ? playerName : playfabId; }

void PlayerBasicInfo::SetPlayerName(const std::string& name, bool shouldSave) {
    playerName = name;
    // Save would close the game if account or wallet were missing, hence the check.
    if (shouldSave && IsGameLoaded()) Save(false);  // before that, the next save brings it along
    EventSystem::Dispatch<UIEvent::PlayerNicknameChanged>();
}

void PlayerBasicInfo::CopyProgress(const PlayerBasicInfoSaveData& record) {
    ForEachNumber(*this, record, [](auto& mine, const auto& its) { mine = its; });
    // Must follow the copying of all numbers, which takes the new fields as they are: in an older
    // file coinsUL is still 0, and only GetCoins also looks at coins.
    ParkValue = record.GetParkValue();  // this and the next two also of older files
    Coins = record.GetCoins();
    Tickets = record.GetTickets();
}

void PlayerBasicInfo::LoadPlayerBasicInfo() {
    const auto record = PlayerBasicInfoSaveData::LoadSaveData();
    if (!record) return;
    CopyProgress(*record);
    // Set directly, because SetPlayerName would send the event and might save what was just read.
    playerName = record->playerName;
    hasCustomNickname = record->hasCustomNickname;
    TotalCorpCardsDonated = record->totalCorpCardsDonated;
}

// Account and wallet must exist, which Save and RebuildFromGame check first.
void PlayerBasicInfo::RefreshFromGame() {
    Level = Account::GetPlayerLevel();
    VIP = Account::Instance()->IsVIP();
    TotalCorpCardsDonated = Account::Instance()->TotalCorpCardsDonated();
    if (const ParkManager* const park = ParkManager::Instance()) park->WriteValues(*this);  // without a park the last ones stay
    Coins = Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Coin);
    Tickets = Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Ticket);
}

void PlayerBasicInfo::Save(bool forceSave, engine::Callback<> onSuccess, engine::Callback<> onFailure) {
    if (!IsGameLoaded()) {
        if (SystemManager* const system = SystemManager::Instance()) system->CloseGame("error_save_before_load", "PlayerBasicInfo:Save");
        return;
    }
    RefreshFromGame();
    const auto record = PlayerBasicInfoSaveData::CreateSaveDataObject(*this);
    if (forceSave)
        record->ForceSave(std::move(onSuccess), std::move(onFailure));
    else
        record->Save(std::move(onSuccess), std::move(onFailure));
}

// Defined here because it uses the helpers above, which other files can't see. Unlike Save it
// leaves the game open when something is missing and answers false.
bool PlayerBasicInfoSaveData::RebuildFromGame() {
    PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    if (!player || !IsGameLoaded()) return false;
    player->RefreshFromGame();
    CompileSaveData(*player);
    return true;
}

PlayerBasicInfoSaveData& PlayerBasicInfoSaveData::CompileSaveData(PlayerBasicInfo& player) {
    // The three older fields, parkValue, coins and tickets, aren't written here.
    ForEachNumber(player, *this, [](const auto& mine, auto& its) { its = mine; });
    playerName = player.FullPlayerName();
    hasCustomNickname = player.HasCustomNickname();
    totalCorpCardsDonated = player.TotalCorpCardsDonated;
    return *this;
}

}  // namespace Kelvane::Orvo
