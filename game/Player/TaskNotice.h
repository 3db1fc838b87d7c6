#pragma once
#include <deque>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Player/Reward.h"
#include "game/Sound/SoundBank.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class ProgressBar;
class TaskRewardPanel;

// A short message in place of the HUD's numbers: a mission is done, an achievement reached, the coaster challenge met.
struct TaskNotice {
    std::string id;  // what it is about: nothing is told twice in a row
    std::string title, text;
    std::shared_ptr<engine::Picture> picture;
    float progress = 1;
    std::string progressText;                     // empty: no bar
    Reward reward, plainReward;                   // the second one as it is without double rewards
    SoundBank::Clip SoundBank::*sound = nullptr;  // or none
    engine::Callback<> onTapped;                  // leads to the screen where it is claimed
    // Of something that runs. It stays until the player goes on, comes only when nothing else is to be told, and gives way to what is.
    bool isReminder = false;
};

// Shows them one after the other, while nothing but the park is on the screen and its menus are closed. The main HUD has one.
class TaskNoticeBubble final : public engine::Component {
public:
    REFLECTED;
    static void Tell(TaskNotice notice);        // forgotten where there is no HUD: the button's check mark tells it too
    static void Forget(const std::string& id);  // it is claimed already
    static void ForgetAll();                    // the player leaves the park that they are about

    void UI_Tapped();

private:
    static constexpr float SECONDS = 4, REMINDER_SECONDS = 26, SECONDS_ASIDE = 0.4f;
    engine::Task<> ShowAll();
    void Show(const TaskNotice& notice);
    bool HasScreen() const;
    bool CanBegin() const;

    engine::SceneObject* bubble = nullptr;
    engine::Image* picture = nullptr;
    engine::Label *title = nullptr, *text = nullptr, *progressText = nullptr;
    ProgressBar* progress = nullptr;
    TaskRewardPanel* reward = nullptr;

    std::deque<TaskNotice> waiting;  // the first one is shown
    std::string lastId;
    engine::TaskHandle showing;
};

}  // namespace Kelvane::Orvo
