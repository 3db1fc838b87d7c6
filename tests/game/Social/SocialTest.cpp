/*
 * Lets a test act as other players by sending requests straight to the embedded backend, past the
 * game. As builds the caller for a player, and Meet, Act and Befriend send their requests through
 * it. Since the game takes no part in this, a test has to make it refresh or wait before it looks
 * for the result on screen.
 */
#include "tests/game/Social/SocialTest.h"

#include "engine/codecs/Hash.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/CollapsibleMenu.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Account.h"
#include "tests/game/Park/DiskPhotograph.h"

namespace Kelvane::Orvo {

void SocialTest::PrepareServices() { Server().GetSession()->backend->hasNeighbours = false; }

// The level is written straight into the account, so the events have to follow for the rest of the
// game to take notice.
void SocialTest::OpenParkOfLevel(int32_t level) {
    OpenBusyPark();
    Account::Instance()->playerLevel = level;
    EventSystem::Dispatch<GameStateEvent::LevelUp>();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    Pass(3);
}

void SocialTest::LosePower() {
    // The disk is recorded before End and put back after it, so whatever the game saves while
    // ending is undone. Open then finds the files as they were at the moment of the call.
    const DiskPhotograph photograph(Host());
    End();
    photograph.PutBack();
    Open();
}

services::EmbeddedPlayFab& SocialTest::Server() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()); }
std::string SocialTest::Me() { return SocialPlatformsManager::GetPlayerPlayfabId(); }
engine::SceneObject& SocialTest::HudRoot() { return MainHUDView::Instance()->Host(); }

services::Caller SocialTest::As(const std::string& player) {
    services::Backend& backend = *Server().GetSession()->backend;
    return {backend, player, backend.now()};
}

std::string SocialTest::Meet(const std::string& name, int32_t level, int64_t parkValue) {
    using namespace services;
    // The id is the first 16 hex digits of the name's hash, so the same name always means the same
    // player.
    const std::string id = engine::ToUpperHex(engine::Sha1(name)).substr(0, 16);
    Caller caller = As(id);
    // Meeting somebody again leaves their row as it is, while the orders below are sent anew.
    caller.data.Run("INSERT OR IGNORE INTO players(id, name, country, created, lastLogin) VALUES(?, ?, 'CA', ?, ?)",
                    {id, name + "#", caller.now.Ticks(), caller.now.Ticks()});
    // The statistics count in thousands, so 1,250,000 becomes 1250. The full value goes into the
    // user data below.
    const auto thousands = static_cast<int32_t>(parkValue / 1000);
    Order(caller, "UpdatePlayerStatistics",
          UpdatePlayerStatisticsRequest{
              {{"ParkValue", thousands}, {"Level" + std::to_string(level) + "ParkValue", thousands}, {"PlayerLevel", level}}});
    const engine::JsonMap information{{"playerName", name}, {"playerLevel", level}, {"parkValueUL", parkValue}};
    Order(caller, "UpdateUserData",
          UpdateUserDataRequest{{{"PlayerBasicInfoSaveData.gd0", engine::WriteJson(information)}}, {}, UserDataPermission::Public});
    return id;
}

engine::Json SocialTest::Act(const std::string& player, const std::string& function, const engine::JsonMap& arguments) {
    services::Caller caller = As(player);
    return services::Run(caller, function, arguments);
}

void SocialTest::Befriend(const std::string& player) {
    // The other player asks and the test's own player accepts. The order matters, as there must be
    // a request to accept.
    Act(player, "AddFriendRequest", {{"friendId", Me()}, {"requestLimit", 100}, {"requestTimeOut", 7 * 24 * 3'600'000}});
    Act(Me(), "AcceptFriendRequest", {{"friendId", player}});
}

int64_t SocialTest::Count(const std::string& table, const std::string& where) {
    int64_t count = 0;
    Server().Storage().Query(("SELECT COUNT(*) FROM " + table + " WHERE " + where).c_str(), {},
                             [&](const services::Database::Row& row) { count = row.Number(0); });
    return count;
}

void SocialTest::Unroll(const engine::SceneObject& button) {
    // The button may lie in a menu that is rolled up, so the search upwards has to include
    // inactive objects.
    const auto* const menu = button.GetAbove<CollapsibleMenu>(engine::Inactive::Include);
    ASSERT_TRUE(menu) << button.Name();
    for (const engine::SceneObject* const part : menu->Host().Children())
        if (part->Name() == "more") return TapObject(*part), Pass(1);
    FAIL() << "it has no button";
}

}  // namespace Kelvane::Orvo
