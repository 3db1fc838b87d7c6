#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/SaveData.h"
#include "game/Shop/ShopTypes.h"

namespace Kelvane::Orvo {

struct VideoReward;

// A video for which something was promised.
struct PromisedVideo {
    REFLECTED;
    std::string reward;  // its name, see VideoRewards::Add
    std::string what;    // and which one of them: a season, a game
    int32_t number = 0;
    std::string park;  // in which it was promised, by its folder: `Watch` notes it
};

// What players get for watching videos. Each reward is entered by its feature, and one that was earned arrives: on the map or in another
// park it waits for its place, also while the game is closed.
//
//     static const char* const ROUND = VideoRewards::Add("OfficeRound", {.videoType = RewardVideoType::Office, .give = GiveRound});
//
//     engine::StartTask(VideoRewards::Watch({.reward = ROUND}, {this, &OfficeIconMarker::Refresh}));
class VideoRewards final : public engine::Object, public Manager<VideoRewards, Lifetime::Login> {
public:
    static const char* Add(const char* name, VideoReward reward);  // answers the name. A second one of it ends the program as it starts
    // The player is in the park where it was promised. If that is gone, such as an adventure that has ended, the main park takes its place.
    static bool IsInItsPark(const PromisedVideo& video);
    static bool Anywhere(const PromisedVideo&) { return true; }

    // True, and `onEarned` hears it: it was seen to its end, and the reward is the player's, or waits. It goes on when the screen that has
    // asked is gone. See RewardVideosManager::ShowVideo.
    static engine::Task<bool> Watch(PromisedVideo video, engine::Callback<> onEarned = {},
                                    std::string noAdsAvailableLocLine = "tapjoy__out_of_inventory__message");

    void Load();

private:
    friend struct VideoRewardsSaveData;
    static engine::Task<> Note(PromisedVideo video);
    void Save();
    bool GiveNext();  // false: none can be given now
    engine::Task<> GiveLater();

    std::vector<PromisedVideo> earned;  // and not given yet
    engine::TaskHandle waiting;
};

struct VideoReward {
    RewardVideoType videoType{};
    bool (*canGive)(const PromisedVideo& video) = VideoRewards::IsInItsPark;  // here and now; else it waits
    void (*give)(const PromisedVideo& video) = nullptr;  // and begins the pause until the feature's next video, if it has one
};

struct VideoRewardsSaveData final : SaveData<Whose::Player, VideoRewards, VideoRewardsSaveData> {
    REFLECTED;
    std::vector<PromisedVideo> earned;

    std::string SAVE_PATH() const override { return "VideoRewards.gd"; }
    VideoRewardsSaveData& CompileSaveData(VideoRewards& rewards);
};

}  // namespace Kelvane::Orvo
