#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Core/Start/Manager.h"
#include "game/Player/WalletTypes.h"

namespace engine {
class ParticleSystem;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

class MainHUDView;

// Where a reward bursts out, where it flies to, and who hears of it. Positions are screen pixels.
struct RewardFlight {
    engine::Vector3 fxOriginPos{0, 0, 0}, fxDestinationPos{0, 0, 0};
    engine::SceneObject* parent = nullptr;  // the screen that it is drawn in
    engine::Callback<> onStartedCallback;   // the first piece has arrived: mostly the counter's
    engine::Callback<> onFinishedCallback;  // the last one has
};

// All effects of the joy over a reward: flying pieces, fireworks, confetti and the medal, over all screens. Belongs to the run.
class CelebrationFXManager final : public engine::Object, public Manager<CelebrationFXManager> {
public:
    // ---- Flying rewards. Currencies without pieces are passed over.
    void PlayVFX(CurrencyTypeEnum currency, const RewardFlight& flight);
    void PlayMissionXpVFX(const RewardFlight& flight);  // to the ring of the player's level
    void PlayStampsVFX(CurrencyTypeEnum stampsType, const RewardFlight& flight);
    void PlayCorpCoinsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::CorpCoin, flight); }
    void PlayCorpStarsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::CorpChallengeStar, flight); }
    // Finds the counter itself, and ends with MiniGamesEvents::OnRewardVFXDone.
    void PlayMiniGamesRewardVFX(CurrencyTypeEnum currencyType, const engine::Vector3& fxOriginPos, engine::SceneObject& parent,
                                MainHUDView& mainHUDView);

    // ---- The whole screen
    void PlayFireworks();
    void StopFireworks();
    void PlayConfetti();
    void StopConfetti();
    // `canvasVFX` belongs to the achievement and is shown meanwhile. A further one cuts the first short.
    void PlayAchievementVFX(engine::SceneObject& canvasVFX);
    static bool IsPlayingVFX();  // nothing may interrupt it now

private:
    using Effect = engine::Ref<engine::ParticleSystem>;
    static void Play(Effect& effect, const char* path);
    static void Fly(const std::string& picture, const RewardFlight& flight);
    engine::Task<> HideMedalWhenDone();

    Effect fireworksVFX, confettiVFX, achievementMedalVFX;
    engine::Ref<engine::SceneObject> medalCanvas;
    engine::TaskHandle currentAchievementAnimation;
};

}  // namespace Kelvane::Orvo
