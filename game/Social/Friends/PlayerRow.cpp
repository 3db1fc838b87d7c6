/*
 * Fills one row or card with a player's face, name, level, park value and VIP mark. ShowPlayer
 * sets the face and the id first, then shows the best that is known at once: the own game, the
 * cache, or the given nickname. If the cache holds the answer to be too old or absent, it asks the
 * backend, and the answer comes through Take, which ends in ShowInfo and OnKnown. The stored id
 * decides whether a late answer still belongs to this row.
 */
#include "game/Social/Friends/PlayerRow.h"

#include "engine/core/Text.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/UserDataCache.h"
#include "game/L10N/Localization.h"
#include "game/Social/Friends/Friends.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(PlayerRow, playerName, playerLevel, playerParkValue, vipIcon, loading, playerPicture)

std::shared_ptr<engine::Picture> PlayerRow::FaceOf(const std::string& playerId) {
    if (playerId.empty()) return engine::Assets::Load<engine::Picture>("UI/Pictures/Advisor");
    if (const auto own = Friends::HasInstance() ? Friends::Instance()->GetPicture(playerId) : nullptr) return own;
    // Hashing gives the same id the same face each time: a hash of 25 leaves 1, plus 1 is Player2.
    // The range is Player1 to Player12.
    constexpr uint32_t FACES = 12;
    const uint32_t face = static_cast<uint32_t>(engine::TextHash(playerId)) % FACES + 1;
    return engine::Assets::Load<engine::Picture>("UI/Pictures/Player" + std::to_string(face));
}

void PlayerRow::ShowFace(const std::string& id) {
    playerId = id;
    if (playerPicture) playerPicture->SetPicture(FaceOf(id));
}

void PlayerRow::ShowPlayer(const std::string& id, const std::string& nickname) {
    ShowFace(id);
    if (id == SocialPlatformsManager::GetPlayerPlayfabId())  // their own numbers are here, and newer than what others know
        if (const auto own = engine::Make<PlayerBasicInfoSaveData>(); own->RebuildFromGame()) return Take(*own);
    const auto last = UserDataCache::GetUserDataFromCache(id);
    if (last)
        Take(*last);
    else
        ShowInfo(nickname.empty() ? id : PlayerNicknameHandler::RemoveRandomIDFromNickname(nickname), 1, false, 0);
    const bool asks = UserDataCache::IsWorthAsking(id);
    // A cached record stays visible while a newer one is fetched, so the sign for loading is only
    // for a row without one.
    SetShown(loading, asks && !last);
    if (!asks) return;
    const auto known = [this](const std::string& who, const UserDataCache::Record& record) {
        if (who == playerId) Take(*record);  // else the row shows somebody else by now
    };
    UserDataCache::FetchUserData(id, {this, known}, {this, [this](ServerError) { SetShown(loading, false); }});
}

std::string PlayerRow::PlayerName() const { return playerName ? playerName->GetText() : playerId; }

void PlayerRow::Take(const PlayerBasicInfoSaveData& record) {
    const std::string name = PlayerNicknameHandler::RemoveRandomIDFromNickname(record.playerName);
    // The id stands in for an empty name, so ShowFace must have stored it before.
    ShowInfo(name.empty() ? playerId : name, record.playerLevel, record.VIP, record.GetParkValue());
    SetShown(loading, false);
    // This can run twice for one ShowPlayer, with the cached record and then with the fetched one.
    OnKnown(record);
}

void PlayerRow::ShowInfo(const std::string& name, int32_t level, bool isVIP, uint64_t parkValue) {
    const bool isNameless = name == SocialPlatformsManager::GetPlayerPlayfabId();  // who reads this has not chosen a name yet
    SetText(playerName, isNameless ? Localized("view__clan_chat__you") : name);
    SetText(playerLevel, level > 0 ? std::to_string(level) : "–");
    SetText(playerParkValue, Localization::Instance()->StringFormatParkValue(parkValue == 1 ? 0 : static_cast<int64_t>(parkValue)));
    SetShown(vipIcon, isVIP);
}

}  // namespace Kelvane::Orvo
