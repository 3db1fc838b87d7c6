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
    void PlayMissionCoinsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Coin, flight); }
    void PlayMissionTicketsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Ticket, flight); }
    void PlayMissionAquaCoinsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Fame, flight); }
    void PlayMissionXpVFX(const RewardFlight& flight);  // to the ring of the player's level
    void PlayHeartsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Heart, flight); }
    void PlayShopItemCoinsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Coin, flight); }
    void PlayShopItemTicketsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Ticket, flight); }
    void PlayShopItemHeartsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Heart, flight); }
    void PlayShopItemFameVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Fame, flight); }
    void PlayStampsVFX(CurrencyTypeEnum stampsType, const RewardFlight& flight);
    void PlayCorpCoinsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::CorpCoin, flight); }
    void PlayCorpStarsVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::CorpChallengeStar, flight); }
    void PlayQuintoraTokensVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::FlagToken, flight); }
    // Friends' gifts. Who gives them hears the end.
    void PlayCoinsGiftVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Coin, flight); }
    void PlayTicketsGiftVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Ticket, flight); }
    void PlayFameGiftVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Fame, flight); }
    void PlayHeartGiftVFX(const RewardFlight& flight) { PlayVFX(CurrencyTypeEnum::Heart, flight); }
    void PlayXPGiftVFX(const RewardFlight& flight) { PlayMissionXpVFX(flight); }
    // They end with LandmarksEvents::OnCasinoVFXDone.
    void PlayCasinoCoinsVFX(RewardFlight flight);
    void PlayCasinoAquaCoinsVFX(RewardFlight flight);
    void PlayCasinoTicketsVFX(RewardFlight flight);
    void PlayCasinoHeartsVFX(RewardFlight flight);
    // They end with MiniGamesEvents::OnRewardVFXDone. The last one finds the counter itself.
    void PlayMiniGamesCoinsVFX(RewardFlight flight);
    void PlayMiniGamesTicketsVFX(RewardFlight flight);
    void PlayMiniGamesRewardVFX(CurrencyTypeEnum currencyType, const engine::Vector3& fxOriginPos, engine::SceneObject& parent,
                                MainHUDView& mainHUDView);

    // ---- The whole screen
    void PlayFireworks();
    void StopFireworks();
    void ClearFireworks();                // what still burns too
    engine::Task<> DelayStopFireworks();  // in 20 seconds
    void PlayConfetti();
    void StopConfetti();
    void ClearConfetti();
    engine::Task<> DelayStopConfetti();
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
