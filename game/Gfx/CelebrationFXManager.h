#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Shop/WalletTypes.h"

namespace engine {
class Camera;
class ParticleSystem;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

class MainHUDView;

// Where a reward bursts out, where it flies to, and who hears of it. Positions are in the world.
struct RewardFlight {
    engine::Vector3 fxOriginPos{0, 0, 0}, fxDestinationPos{0, 0, 0};
    engine::SceneObject* parent = nullptr;  // the screen that it is drawn in
    engine::Callback<> onStartedCallback;   // the first piece has arrived: mostly the counter's
    engine::Callback<> onFinishedCallback;  // the last one has
};

// All effects of the joy over a reward: flying pieces, fireworks, confetti and the medal. What has no template shows nothing. Stays from
// scene to scene.
class CelebrationFXManager final : public engine::Component {
public:
    REFLECTED;
    static CelebrationFXManager* Instance();  // none before the start of the game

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
    void PlayAchievementVFX(engine::SceneObject& canvasVFX, const RewardFlight& tickets);
    static bool IsPlayingVFX();  // nothing may interrupt it now

private:
    void StopFX(engine::ParticleSystem& particleSystem, engine::Camera& camera);
    engine::Task<> DoPlayAchievementVFX(engine::Ref<engine::SceneObject> canvasVFX);

    std::shared_ptr<engine::Template> vfx2DParent, vfx2DCoin, vfx2DTicket, vfx2DXp, vfx2DHeart, vfx2DFame, vfxStampCommon, vfxStampRare,
        vfxStampEpic, vfxFlagToken, vfxCorpCoins, vfxCorpStars;
    engine::ParticleSystem *fireworksVFX = nullptr, *confettiVFX = nullptr, *achievementMedalVFX = nullptr;
    engine::Camera *fireworksCamera = nullptr, *confettiCamera = nullptr, *achievementMedalCamera = nullptr;
    engine::TaskHandle currentAchievementAnimation;
};

}  // namespace Kelvane::Orvo
