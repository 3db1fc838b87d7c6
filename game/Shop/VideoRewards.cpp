/*
 * Keeps what players have earned with videos until it can be given. Watch shows the video and Note
 * puts the promise into the saved list; GiveNext takes one out and calls the function that its
 * feature entered by name. Watch gives at once what it can, and GiveLater tries again whenever
 * pop-ups are free. The save holds names, not functions, so a name must stay the same between
 * runs.
 */
#include "game/Shop/VideoRewards.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

REFLECT(PromisedVideo, reward, what, number, park)
REFLECT(VideoRewardsSaveData, earned)

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 15, [](SystemManager&) { VideoRewards::Create()->Load(); });

// Filled before main, by lines in many sources.
static std::map<std::string, VideoReward>& Rewards() {
    // Made at the first call, because the sources that add rewards are initialized in no fixed
    // order. It is never deleted, so it outlasts all other statics.
    static auto* rewards = new std::map<std::string, VideoReward>;
    return *rewards;
}

const char* VideoRewards::Add(const char* name, VideoReward reward) {
    if (!Rewards().emplace(name, reward).second) throw std::logic_error(std::string("VideoRewards: ") + name + " is there already.");
    return name;
}

bool VideoRewards::IsInItsPark(const PromisedVideo& video) {
    if (!Park::IsCurrentlyInPark() || !SystemManager::IsIn(Parks::Own)) return false;
    // A promise from an adventure waits for that adventure as long as it is the current one. When
    // another has taken its place or none runs, the main park gives it. The water park never
    // counts as gone.
    const bool isGone = video.park != WATER_PARK_SAVE_FOLDER_PATH && video.park != ScenarioManager::GetCurrentScenarioIdentificationName();
    return SaveManager::FolderOfPark() == video.park || (SystemManager::IsPlayingMainPark() && isGone);
}

// ---- Watching

engine::Task<bool> VideoRewards::Watch(PromisedVideo video, engine::Callback<> onEarned, std::string noAdsAvailableLocLine) {
    video.park = SystemManager::IsIn(Parks::Own) ? SaveManager::FolderOfPark() : "";
    RewardVideosManager& videos = RewardVideosManager::Instance();
    auto show = videos.ShowVideo(Rewards().at(video.reward).videoType, std::move(noAdsAvailableLocLine),
                                 {&videos, [video] { engine::StartTask(Note(video)); }});
    if (!co_await show) co_return false;
    // Also gives older promises whose place is here, and all of it before `onEarned`, so a screen
    // that refreshes then sees the new state.
    while (Instance()->GiveNext()) {
    }
    onEarned();
    co_return true;
}

// On the disk before the video closes. While the game is loaded again there is no player yet to note it for.
engine::Task<> VideoRewards::Note(PromisedVideo video) {
    co_await engine::Until(&VideoRewards::HasInstance);
    Instance()->earned.push_back(std::move(video));
    Instance()->Save();
    SaveManager::Instance()->WriteQueue();
}

// ---- Giving

void VideoRewards::Load() {
    if (const auto record = VideoRewardsSaveData::LoadSaveData()) earned = record->earned;
    waiting = engine::StartTask(GiveLater());
}
void VideoRewards::Save() { VideoRewardsSaveData::CreateSaveDataObject(*this)->Save(); }

VideoRewardsSaveData& VideoRewardsSaveData::CompileSaveData(VideoRewards& rewards) {
    earned = rewards.earned;
    return *this;
}

bool VideoRewards::GiveNext() {
    const auto next = std::ranges::find_if(earned, [](const PromisedVideo& video) {
        // A name that no feature has entered stays in the list and doesn't stop the ones behind
        // it.
        const auto reward = Rewards().find(video.reward);
        return reward != Rewards().end() && reward->second.canGive(video);
    });
    if (next == earned.end()) return false;
    // A copy, since erasing destroys the entry and `give` still needs it. As it has left the list
    // before that call, it can't be found a second time.
    const PromisedVideo video = *next;
    earned.erase(next);
    Save();  // in one step with what it brings
    Rewards().at(video.reward).give(video);
    return true;
}

engine::Task<> VideoRewards::GiveLater() {
    // At most one in a frame. The pause matters when nothing fits this park: the condition below
    // is then met at once, and without it the loop would never let go of the frame.
    for (;; co_await engine::NextFrame()) {
        co_await engine::Until([this] { return !earned.empty() && ScreenTurns::IsFree(Turn::PopUp); });
        GiveNext();
    }
}

}  // namespace Kelvane::Orvo
