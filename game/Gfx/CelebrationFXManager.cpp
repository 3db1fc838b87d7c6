/*
 * Stages the effects that celebrate a reward. Flying rewards are independent of each other: each
 * call builds its own burst object, hands it the destination and callbacks, and lets it go.
 * Fireworks, confetti and the medal are instead built on first use, kept in a reference and played
 * again. The medal also has a task that hides the achievement's canvas afterwards, and
 * IsPlayingVFX combines its first moments with the ceremony lock to tell others to wait.
 */
#include "game/Gfx/CelebrationFXManager.h"

#include "engine/particles/ParticleSystem.h"
#include "engine/records/Enum.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Gfx/CeremonyLock.h"
#include "game/Gfx/VFX2DAnimationController.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/PlayerLevelRing.h"
#include "game/MiniGames/MiniGameTypes.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Exists for its initializer, which enters the creation of the manager into the start-up sequence.
static const bool made = StartUp::Add(StartUpMoment::Initialization, 5, [](SystemManager&) { CelebrationFXManager::Create(); });

namespace {

constexpr float MISSION_VFX_MAIN_DURATION = 1.2f;  // seconds, of the medal
constexpr int BEFORE_ALL_SCREENS = 1000;
constexpr const char *FIREWORKS = "Effects/Fireworks", *CONFETTI = "Effects/Confetti", *MEDAL = "Effects/Medal";

}  // namespace

// ---- Flying rewards

void CelebrationFXManager::Fly(const std::string& picture, const RewardFlight& flight) {
    const auto icon = engine::Assets::Load<engine::Picture>("UI/Pictures/" + picture);
    // Without a picture nothing flies and neither callback is called, so a caller must not depend
    // on them for a currency that has none.
    if (!icon) return;
    engine::SceneObject& burst = engine::SceneObject::Create("RewardFlight", flight.parent);
    burst.Add<engine::RectTransform>();
    if (!flight.parent) ViewManager::Instance().MakeChildOfMainCanvas(burst, false);
    burst.SetPosition(flight.fxOriginPos);
    auto& pieces = burst.Add<VFX2DAnimationController>();
    pieces.fxDestinationPos = flight.fxDestinationPos;
    pieces.onStartedCallback = flight.onStartedCallback;
    pieces.onFinishedCallback = flight.onFinishedCallback;
    pieces.Explode(icon);
}

// The text of the enum value is also the picture's name, so renaming a value calls for renaming
// its picture.
void CelebrationFXManager::PlayVFX(CurrencyTypeEnum currency, const RewardFlight& flight) { Fly(engine::ToText(currency), flight); }

void CelebrationFXManager::PlayStampsVFX(CurrencyTypeEnum stampsType, const RewardFlight& flight) {
    using enum CurrencyTypeEnum;
    if (stampsType == StampCommon || stampsType == StampRare || stampsType == StampEpic) PlayVFX(stampsType, flight);
}

void CelebrationFXManager::PlayMissionXpVFX(const RewardFlight& flight) {
    // The copy lets the start callback be replaced: the caller's own onStartedCallback is not used
    // here, while its onFinishedCallback stays in force.
    RewardFlight experience = flight;
    if (PlayerLevelRing* const ring = PlayerLevelRing::Instance())
        experience.onStartedCallback = {ring, &PlayerLevelRing::OnXP2DVFXStarted};
    else
        experience.onStartedCallback = [] { SoundManager::Play(&SoundBank::XpCollect); };
    Fly("LevelStar", experience);
}

void CelebrationFXManager::PlayMiniGamesRewardVFX(CurrencyTypeEnum currencyType, const engine::Vector3& fxOriginPos,
                                                  engine::SceneObject& parent, MainHUDView& mainHUDView) {
    // Other currencies return at once, without dispatching OnRewardVFXDone.
    if (currencyType != CurrencyTypeEnum::Ticket && currencyType != CurrencyTypeEnum::Coin) return;
    // The lambda holds a bare reference to the view, so the callback below names the view as its
    // owner. The closing event needs no view and has no owner.
    const auto onArrived = [&mainHUDView, currencyType] { mainHUDView.OnCurrency2DVFXStarted(currencyType); };
    PlayVFX(currencyType, {fxOriginPos, mainHUDView.GetCurrencyHUDPos(currencyType), &parent, {&mainHUDView, onArrived}, [] {
                               EventSystem::Dispatch<MiniGamesEvents::OnRewardVFXDone>();
                           }});
}

// ---- The whole screen

void CelebrationFXManager::Play(Effect& effect, const char* path) {
    // The reference turns empty when the effect is destroyed, for example along with its canvas,
    // and the next call then builds it anew. If the template cannot be loaded, it stays empty and
    // nothing plays.
    if (!effect) {
        const auto original = engine::Assets::Load<engine::Template>(path);
        if (!original) return;
        engine::SceneObject& screen = engine::SceneObject::Create("Celebration");  // below it the effect counts in the canvas's units
        screen.Add<engine::RectTransform>();
        ViewManager::Instance().MakeChildOfMainCanvas(screen, false);
        screen.Rect()->Fill();
        auto& front = screen.Add<engine::Canvas>();
        front.SetOverridesSorting(true);
        front.SetSortingOrder(BEFORE_ALL_SCREENS);
        // The effect lies before all screens, so it has to let touches through to the buttons
        // below.
        front.SetCatchesTouches(false);
        effect = original->Instantiate(&screen).Get<engine::ParticleSystem>();
    }
    effect->Play();
}

void CelebrationFXManager::PlayFireworks() {
    Play(fireworksVFX, FIREWORKS);
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->PlayLoopingSoundFX(sounds->SoundBank().LevelUpFireworks);
}
void CelebrationFXManager::StopFireworks() {
    if (fireworksVFX) fireworksVFX->Stop();
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->StopLoopingSoundFX(sounds->SoundBank().LevelUpFireworks);
}

void CelebrationFXManager::PlayConfetti() { Play(confettiVFX, CONFETTI); }
void CelebrationFXManager::StopConfetti() {
    if (!confettiVFX) return;
    confettiVFX->Stop();
    confettiVFX->Clear();  // the next screen has nothing to do with it
}

// ---- The medal

void CelebrationFXManager::PlayAchievementVFX(engine::SceneObject& canvasVFX) {
    // The earlier canvas is hidden and its task stopped before medalCanvas changes, so that one
    // task at a time looks after it. Hiding comes before showing, so the same canvas may be passed
    // twice in a row.
    if (medalCanvas) medalCanvas->SetActive(false);
    currentAchievementAnimation.Stop();
    medalCanvas = &canvasVFX;
    canvasVFX.SetActive(true);
    Play(achievementMedalVFX, MEDAL);
    currentAchievementAnimation = engine::StartTask(HideMedalWhenDone());
}

engine::Task<> CelebrationFXManager::HideMedalWhenDone() {
    // A medal that was destroyed or never loaded also ends the wait; otherwise the canvas would
    // stay on screen for good.
    co_await engine::Until([this] { return !achievementMedalVFX || !achievementMedalVFX->IsPlaying(); });
    if (medalCanvas) medalCanvas->SetActive(false);
}

bool CelebrationFXManager::IsPlayingVFX() {
    const CelebrationFXManager* const manager = Instance();
    const engine::ParticleSystem* const medal = manager ? manager->achievementMedalVFX.Get() : nullptr;
    // Only the opening of the medal blocks others, although its canvas stays until the particles
    // end: at 1.0 seconds the answer is true, at 1.5 it depends on the lock alone.
    if (medal && medal->IsPlaying() && medal->PlaybackTime() <= MISSION_VFX_MAIN_DURATION) return true;
    // A payment that is being animated blocks too, except while the mini games view is active.
    return CeremonyLock::IsLocked() && !ViewManager::Instance().IsActiveView(View::MiniGamesView);
}

}  // namespace Kelvane::Orvo
