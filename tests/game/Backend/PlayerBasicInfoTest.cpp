/*
 * Checks how the player's name is shown, what happens on a save before the game is loaded, and how
 * a public record passes through UserDataCache. The order inside the last test matters: the lookup
 * fails first, then the record is published, and only then can the same lookup succeed.
 */
#include "game/Backend/PlayerBasicInfo.h"

#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/UserDataCache.h"
#include "game/SaveManager/Compression.h"
#include "tests/game/Backend/OnlineTest.h"

namespace Kelvane::Orvo {
namespace {

class PlayerBasicInfoTest : public OnlineTest {
protected:
    PlayerBasicInfo& Player() { return *PlayerBasicInfo::Instance(); }
};

TEST_F(PlayerBasicInfoTest, ShowsNamesWithoutTheirSuffix) {
    Player().SetPlayfabId("A1");
    // An empty name falls back to the Playfab id. Otherwise the text is cut at the first '#', so
    // "A#b#" gives "A"; a '#' at the very start cuts nothing.
    const std::pair<const char*, const char*> cases[]{
        {"", "A1"}, {"Anna", "Anna"}, {"Anna#1234", "Anna"}, {"#Anna", "#Anna"}, {"A#b#", "A"}};
    for (const auto& [name, shown] : cases) {
        Player().SetPlayerName(name, true);  // before the game is loaded nothing is written, and nothing closes
        EXPECT_EQ(Player().PlayerName(), shown);
    }
}

TEST_F(PlayerBasicInfoTest, RefusesToSaveBeforeTheGameIsLoaded) {
    AllowErrors();
    Player().Save(true);
    EXPECT_TRUE(HasClosed("PlayerBasicInfo:Save"));
}

TEST_F(PlayerBasicInfoTest, KeepsWhatOthersPublish) {
    ASSERT_TRUE(LogIn());
    const std::string id = backend->PlayerId();
    int found = 0, missing = 0;
    const auto fetch = [&] {
        UserDataCache::FetchUserData(id,
                                     {this, [&](const std::string&, const UserDataCache::Record& record) { found = record->playerLevel; }},
                                     {this, [&](ServerError error) { missing += error == ServerError::CouldNotGetEntryError; }});
        return PassUntil([&] { return found || missing; }, 5);
    };
    ExpectError("Could not obtain entry");
    ASSERT_TRUE(fetch());
    EXPECT_FALSE(UserDataCache::GetUserDataFromCache(id));
    EXPECT_FALSE(UserDataCache::IsWorthAsking(id)) << "each list that shows the player would ask again";
    services::UpdateUserDataRequest request;
    request.Data[PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB] = Compression::Compress64String(R"({"playerLevel":12})");
    backend->UpdateUserData(request, {}, {});
    // found is still 0, so only missing needs clearing: left at 1, it would end the next wait at
    // once.
    missing = 0;
    ASSERT_TRUE(fetch());
    EXPECT_EQ(found, 12);
    EXPECT_EQ(UserDataCache::GetUserDataFromCache(id)->playerLevel, 12);
    // Even a record that was fetched with success becomes worth asking for again after a while.
    Pass(400);
    EXPECT_TRUE(UserDataCache::IsWorthAsking(id)) << "friends go on playing";
}

}  // namespace
}  // namespace Kelvane::Orvo
