#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class RowList;
class ShopButton;
class TaskRewardPanel;
struct ChallengeGoal;

// A goal of the challenge, with what the coaster reaches.
class ChallengeGoalRow final : public engine::Component {
public:
    REFLECTED;
    void Show(const ChallengeGoal& goal, bool isMeasured);

private:
    engine::Label *name = nullptr, *wanted = nullptr, *reached = nullptr;
    engine::SceneObject *slash = nullptr, *met = nullptr, *unmet = nullptr;
};

// The coaster challenge: what is to be built by when, what the player's coaster reaches of it, the reward, and the way to the next step. It
// stands on the missions' screen, and in the coaster builder, where it only shows with a coaster that it is about, and its goals fold away.
class ChallengeWidget final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_OpenCloseDetail();
    void UI_BuildOne();
    void UI_SeeCollection();
    void UI_SeeCoaster();
    void UI_ClaimRewards();  // in the builder it leads out of it and to the missions' screen first

private:
    void OnEnabled() override;
    void OnDisabled() override;  // the challenge is new no more
    void OnUpdate() override;
    void Refresh();
    void ShowGoals();
    void ShowNextStep();

    bool isInBuilder = false;  // said by the template
    engine::SceneObject* content = nullptr;
    engine::Label* title = nullptr;
    engine::Image* picture = nullptr;
    std::vector<engine::SceneObject*> difficulty;  // as many as it is hard are shown
    Countdown* timeLeft = nullptr;
    engine::SceneObject *newBadge = nullptr, *endsSoonMark = nullptr;
    RowList* goals = nullptr;  // of ChallengeGoalRow
    TaskRewardPanel* reward = nullptr;
    // ---- The next step: one of these
    engine::Button *seeCollectionButton = nullptr, *buildOneButton = nullptr, *seeCoasterButton = nullptr, *claimButton = nullptr;
    engine::SceneObject* claimedMark = nullptr;
    // ---- Beside it
    engine::SceneObject* locked = nullptr;  // in place of the content, for who is not there yet
    engine::Label* lockedText = nullptr;    // from which level on
    ShopButton* coasterPack = nullptr;      // parts that the player may lack

    bool isOld = true, isDetailed = false;
};

}  // namespace Kelvane::Orvo
