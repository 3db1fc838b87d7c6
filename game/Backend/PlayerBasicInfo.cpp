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

}  // namespace

engine::Found<PlayerBasicInfo> PlayerBasicInfo::Instance() {
    const SocialPlatformsManager* const account = SocialPlatformsManager::Instance();
    return account ? account->playerBasicInfo.get() : nullptr;
}

void PlayerBasicInfo::SetPlayfabId(const std::string& id) { playfabId = id.empty() ? UNKNOWN_PLAYER_ID : id; }

std::string PlayerBasicInfo::PlayerName() const {
    return HasName() ? PlayerNicknameHandler::RemoveRandomIDFromNickname(playerName) : playfabId;
}
std::string PlayerBasicInfo::FullPlayerName() const { return HasName() ? playerName : playfabId; }

void PlayerBasicInfo::SetPlayerName(const std::string& name, bool shouldSave) {
    playerName = name;
    if (shouldSave && IsGameLoaded()) Save(false);  // before that, the next save brings it along
    EventSystem::Dispatch<UIEvent::PlayerNicknameChanged>();
}

void PlayerBasicInfo::CopyProgress(const PlayerBasicInfoSaveData& record) {
    Level = record.playerLevel;
    VIP = record.VIP;
    ParkValue = record.GetParkValue();
    WaterParkValue = record.waterParkValueUL;
    MainParkValue = record.mainParkValue;
    MiniGamesScore = record.miniGamesScore;
    ScenarioGoldMedalsParkValue = record.scenarioGoldMedalsParkValue;
    ScenarioSilverMedalsParkValue = record.scenarioSilverMedalsParkValue;
    ScenarioBronzeMedalsParkValue = record.scenarioBronzeMedalsParkValue;
    Coins = record.GetCoins();
    Tickets = record.GetTickets();
    isPlayingBigPark = record.isPlayingBigPark;
    totalOwnedParkExpansions = record.totalOwnedParkExpansions;
    biggerParkAnnouncementLaunchCount = record.biggerParkAnnouncementLaunchCount;
}

void PlayerBasicInfo::LoadPlayerBasicInfo() {
    const auto record = PlayerBasicInfoSaveData::LoadSaveData();
    if (!record) return;
    CopyProgress(*record);
    playerName = record->playerName;
    hasCustomNickname = record->hasCustomNickname;
    TotalCorpCardsDonated = record->totalCorpCardsDonated;
}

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

bool PlayerBasicInfoSaveData::RebuildFromGame() {
    PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    if (!player || !IsGameLoaded()) return false;
    player->RefreshFromGame();
    CompileSaveData(*player);
    return true;
}

PlayerBasicInfoSaveData& PlayerBasicInfoSaveData::CompileSaveData(PlayerBasicInfo& player) {
    parkValueUL = player.ParkValue;
    waterParkValueUL = player.WaterParkValue;
    mainParkValue = player.MainParkValue;
    scenarioGoldMedalsParkValue = player.ScenarioGoldMedalsParkValue;
    scenarioSilverMedalsParkValue = player.ScenarioSilverMedalsParkValue;
    scenarioBronzeMedalsParkValue = player.ScenarioBronzeMedalsParkValue;
    coinsUL = player.Coins;
    ticketsUL = player.Tickets;
    playerLevel = player.Level;
    VIP = player.VIP;
    playerName = player.FullPlayerName();
    hasCustomNickname = player.HasCustomNickname();
    miniGamesScore = player.MiniGamesScore;
    totalCorpCardsDonated = player.TotalCorpCardsDonated;
    isPlayingBigPark = player.isPlayingBigPark;
    totalOwnedParkExpansions = player.totalOwnedParkExpansions;
    biggerParkAnnouncementLaunchCount = player.biggerParkAnnouncementLaunchCount;
    return *this;
}

}  // namespace Kelvane::Orvo
