#include "game/Social/Friends/PlayerRow.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/UserDataCache.h"
#include "game/L10N/Localization.h"
#include "game/Social/Friends/Friends.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(PlayerRow, playerName, playerLevel, playerParkValue, vipIcon, loading, playerPicture)

void PlayerRow::ShowPlayer(const std::string& id) {
    playerId = id;
    if (playerPicture) {
        if (!anybody) anybody = playerPicture->GetPicture();
        const auto face = Friends::HasInstance() ? Friends::Instance()->GetPicture(id) : nullptr;
        playerPicture->SetPicture(face ? face : anybody);
    }
    if (const auto record = UserDataCache::GetUserDataFromCache(id)) return Take(*record);
    ShowInfo(id, 1, false, 0);
    SetShown(loading, true);
    const auto known = [this](const std::string& who, const UserDataCache::Record& record) {
        if (who == playerId) Take(*record);  // else the row shows somebody else by now
    };
    UserDataCache::FetchUserData(id, {this, known}, {});
}

std::string PlayerRow::PlayerName() const { return playerName ? playerName->GetText() : playerId; }

void PlayerRow::Take(const PlayerBasicInfoSaveData& record) {
    const std::string name = PlayerNicknameHandler::RemoveRandomIDFromNickname(record.playerName);
    ShowInfo(name.empty() ? playerId : name, record.playerLevel, record.VIP, record.GetParkValue());
    SetShown(loading, false);
    OnKnown(record);
}

void PlayerRow::ShowInfo(const std::string& name, int32_t level, bool isVIP, uint64_t parkValue) {
    SetText(playerName, name);
    SetText(playerLevel, std::to_string(level));
    SetText(playerParkValue, Localization::Instance()->StringFormatFloorParkValue(parkValue));
    SetShown(vipIcon, isVIP);
}

}  // namespace Kelvane::Orvo
