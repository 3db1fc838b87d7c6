#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

// Celebrates a new level as soon as the screen is free. Other ceremonies, pop-ups and lessons wait until it is over. It outlives the parks:
// what was missed in one comes in the next, and a level reached on the map between them comes in the main park.
class CelebrationManager final : public engine::Object, public ManagerOnDemand<CelebrationManager, Lifetime::Login>, public IEventObserver {
public:
    CelebrationManager();
    static bool LevelUpCeremonyOngoing();  // from the request until the level-up screen has closed
    static bool LevelUpViewIsActive();

    // While one is under way another is dropped, and its callback is never heard.
    void PlayLevelUpCelebration(engine::Callback<> onCelebrationOver = {});
    void EndLevelUpCelebration();  // called by the level-up screen when it has closed
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    engine::Task<> PlayLevelUpCelebrationWhenReady();

    std::shared_ptr<const Turn> turn;  // while one is under way
    engine::Callback<> onCelebrationOver;
    engine::TaskHandle waiting;
};

}  // namespace Kelvane::Orvo
