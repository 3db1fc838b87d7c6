/*
 * Runs one play of a mini-game as a single task, Play, which UpdateView starts. It takes over the
 * screen, creates the game from its template, counts down, runs the clock, settles the reward,
 * shows the result and goes back to the selection. Buttons and dialogs don't interrupt it: they
 * set hasLeft or hasTapped, and the waiting steps look at these flags. Leaving therefore shortens
 * the waits, but the play is still settled. What TakeOverScreen changes in the camera, input,
 * sound and connection check, TransitionOut puts back.
 */
#include "game/MiniGames/MiniGamesView.h"

#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/MemoryCleaner.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGameGauge.h"
#include "game/MiniGames/MiniGameResultPanel.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamesView, gameParent, gauge, timeText, timeGauge, startOverlay, goalText, counterText, result)
REFLECT_BASE(MiniGamesView, BaseView)
REFLECT_OPERATIONS(MiniGamesView, UI_Tap)

// By MiniGameTypeEnum
static constexpr SoundManager::Clip SoundBank::*MUSIC[]{&SoundBank::WhackAMoleBGM, &SoundBank::HammerBGM, &SoundBank::ArcadeBGM,
                                                        &SoundBank::FortuneTellerBGM, &SoundBank::WaterGunBGM};

void MiniGamesView::UpdateView(const engine::Data& data) {
    // While a game is running, further data is ignored, so that no second Play starts over the
    // first.
    if (const auto* const wanted = data.As<MiniGameTypeEnum>(); wanted && !running) {
        game = *wanted;
        StartTask(Play());
    }
}

engine::Task<> MiniGamesView::Play() {
    MiniGamesManager& manager = *MiniGamesManager::Instance();
    TakeOverScreen();
    // The name of the enum's value is the name of the template: FortuneTeller is loaded from
    // "MiniGames/FortuneTeller".
    const auto asset = engine::Assets::Load<engine::Template>("MiniGames/" + std::string(engine::NameOf(game)));
    running = asset ? asset->Instantiate(gameParent).Get<MiniGame>() : nullptr;
    // Reached without the asset as well as with a template that holds no MiniGame. The empty
    // result given to GoBack has no rewards.
    if (!running) {
        DebugTools::LogError("There is no mini-game {0}", engine::NameOf(game));
        GoBack({});
        co_return;
    }
    const MiniGameScore empty = manager.GetEmptyScore(game);
    gauge->ShowRecords(game, empty);
    // The whole score can be passed at each point, because GiveMarks gives what was reached since
    // its last call.
    running->onScored = {this, [this, &manager] {
                             gauge->ShowScore(running->GetScore());
                             manager.GiveMarks(game, running->GetScore());
                         }};
    auto countdown = CountDown();
    co_await countdown;

    // Who leaves during the countdown passes here as well: its pauses end at once, RunClock skips
    // its loop, and Finish settles the score as it stands.
    running->Begin(empty);
    SoundManager& sounds = *SoundManager::Instance();
    // The enum's value is the index, so a new game needs its own entry in MUSIC at the matching
    // place.
    sounds.PlayBGMusic(sounds.SoundBank().*MUSIC[static_cast<size_t>(game)], 0.8f);
    EventSystem::Dispatch<MiniGamesEvents::OnMiniGameStarted>();
    auto clock = RunClock();
    co_await clock;
    // From here on the back button counts as a tap and no longer asks whether to leave.
    isOver = true;

    // Within one frame: no point comes behind the reward, and who closes the game in its finale has all of it.
    const MiniGameScore score = running->GetScore();
    const MiniGamesManager::Result won = manager.Finish(game, score);
    // Who leaves before the first mark has finished nothing.
    if (!hasLeft || score.GetWinningBracket() > 0) EventSystem::Dispatch<ObjectiveEnum::CompleteMiniGame>(1);
    EventSystem::Dispatch<MiniGamesEvents::OnMiniGameStopped>();
    // TakeOverScreen has put the check off. The time has run out now, so a pop-up no longer
    // disturbs the play.
    ConnectionManager::ResumeDelayedCheckForInternetConnection("popup__retry_connection_mini-game__message");
    auto finale = running->End();
    co_await finale;

    auto telling = result->Show(won, score.GetPoints());
    co_await telling;
    // UI_Tap can set the flag at any moment. Without the reset, a tap made during the play or the
    // finale would close the result at once.
    hasTapped = false;
    co_await engine::Until([this] { return hasTapped; });
    if (won.mayDouble) {
        auto offer = OfferDouble(won);
        co_await offer;
    }
    GoBack(won);
}

// Takes seven seconds if nobody leaves: three to read the goal, then one for each of the four
// texts. After leaving, it still runs to its end, without waiting and, if the player left while
// reading, without the sound.
engine::Task<> MiniGamesView::CountDown() {
    SetShown(startOverlay, true);
    SetText(timeText, std::to_string(MiniGamesManager::GetSeconds(game)));
    if (timeGauge) timeGauge->SetFillAmount(0);
    SetText(counterText, "");
    SetText(goalText, Localized("view__minigame__" + ("shortGoal_" + std::string(engine::NameOf(game)))));
    auto reading = Pause(3);
    co_await reading;
    if (!hasLeft) SoundManager::Play(&SoundBank::CommonCountDown);
    for (const char* const text : {"3", "2", "1", "view__minigame__go"}) {
        SetText(counterText, Localized(text));
        auto second = Pause(1);
        co_await second;
    }
    SetShown(startOverlay, false);
}

// With 30 seconds, the text starts at 29 and the gauge at 1 - 29/30, about 0.03; after 29 pauses
// of a second the text shows 0. Leaving ends the loop after the current pause, which is cut short
// as well.
engine::Task<> MiniGamesView::RunClock() {
    const int32_t seconds = MiniGamesManager::GetSeconds(game);
    for (int32_t left = seconds - 1; left > 0 && !hasLeft; --left) {  // the first second counts as over at once
        SetText(timeText, std::to_string(left));
        if (timeGauge) timeGauge->SetFillAmount(1 - static_cast<float>(left) / static_cast<float>(seconds));
        if (left == 3) SoundManager::Play(&SoundBank::CommonTimeUp);
        auto second = Pause(1);
        co_await second;
    }
    SetText(timeText, "0");
}

// Since hasLeft isn't set back, each pause after leaving ends at once, not just the one during
// which the player left.
engine::Task<> MiniGamesView::Pause(float seconds) const {
    const double end = engine::Clock::Time() + seconds;
    co_await engine::Until([this, end] { return hasLeft || engine::Clock::Time() >= end; });
}

// Opening the dialog stops nothing here: the countdown or the clock goes on behind it, and hasLeft
// is set when the player accepts.
void MiniGamesView::OnBackButtonPressedCallBack() {
    if (isOver) return UI_Tap();
    const auto dialog = engine::Make<GameDialog>(Localized("minigames__leave_text"));
    dialog->title = Localized("minigames__leave");
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) { hasLeft = true; }};
    dialog->Show();
}

// Works from the promise alone, without the view: the text names the game and the number says how
// many marks to pay. A name that isn't in the enum gives nothing.
static void GiveAgain(const PromisedVideo& video) {
    const auto game = engine::FindMember<MiniGameTypeEnum>(video.what);
    if (game) MiniGamesManager::Instance()->GiveAgain(*game, static_cast<size_t>(video.number));
}
// Registered when the program starts; what Add returns is the key by which Double names this
// reward in its offer.
static const char* const AGAIN = VideoRewards::Add("MiniGame", {.videoType = RewardVideoType::Minigames, .give = GiveAgain});

// It goes on when the video begins late and this screen has gone.
static engine::Task<> Double(MiniGamesManager::Result won, engine::Callback<> onPaid) {
    // There is one reward for each mark, so their number is enough for GiveAgain to work out the
    // same prize.
    const int32_t marks = static_cast<int32_t>(won.rewards.size());
    auto offer = DoubleRewardAdView::Ask({.video = {.reward = AGAIN, .what = engine::ToText(won.game), .number = marks},
                                          .picture = won.isForEvent ? "UI/Pictures/Teddy" : "UI/Pictures/CoinPile",
                                          .details = {{"isInChallenge", won.isForEvent}}});
    // Just tells the screen that the reward was doubled. The giving is left to the function
    // registered with the promise.
    if (co_await offer) onPaid();
}
engine::Task<> MiniGamesView::OfferDouble(MiniGamesManager::Result won) {
    const auto showDoubled = [this] {
        isDoubled = true;
        result->ShowDoubled();
    };
    // The tap that closed the result must not decline the offer too.
    hasTapped = false;
    // Started as a task of its own rather than awaited, so that a tap can end the wait below while
    // the offer is still running.
    const engine::TaskHandle offer = engine::StartTask(Double(std::move(won), {this, showDoubled}));
    // An offer that ends without a doubled reward lets the view go on by itself. After a doubling
    // it waits for a tap, so that the player can see the new sum.
    co_await engine::Until([this, &offer] { return hasTapped || (!isDoubled && !offer.IsRunning()); });
}

void MiniGamesView::TakeOverScreen() {
    SetShown(result, false);
    // Kept so that TransitionOut enables this same camera again.
    parkCamera = CameraUtils::MainCamera();
    if (parkCamera) parkCamera->SetEnabled(false);  // nothing of the park is seen: it need not be drawn
    counters.emplace();
    ConnectionManager::DelayCheckForInternetConnection();  // no pop-up in the middle of a play
    engine::Input::SetMultiTouch(false);
    SoundManager::Instance()->SetAllowMultipleConcurrentSoundsPlaying(true);
    EventSystem::Dispatch<GameStateEvent::MiniGameState>();  // the park's touches and music rest
}

void MiniGamesView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Lets the counters move again, as GoBack is about to send the reward to them.
    counters.reset();
    if (parkCamera) parkCamera->SetEnabled(true);
    // Play resumes the check when the time is up. It is still delayed here if the view closes
    // earlier, for instance because the game's template is missing.
    if (ConnectionManager::NotificationIsDelayed())
        ConnectionManager::ResumeDelayedCheckForInternetConnection("popup__retry_connection_mini-game__message");
    engine::Input::SetMultiTouch(true);
    SoundManager& sounds = *SoundManager::Instance();
    sounds.SetAllowMultipleConcurrentSoundsPlayingToDefaultValue();
    sounds.PlayBGMusic(SystemManager::Instance()->CurrentGameStatus(), SeasonalManager::Instance()->CurrentSeason());
    EventSystem::Dispatch<GameStateEvent::QuitMiniGameState>();
    MemoryCleaner::CleanMemory();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void MiniGamesView::GoBack(const MiniGamesManager::Result& won) {
    // The game and the position are read before Close, while the view and its result panel are
    // certain to be there.
    const MiniGameTypeEnum played = game;
    const engine::Vector3 from = result->GetRewardPosition();
    Close();
    MiniGamesManager::OpenSelection(played);
    // For show: the money was given during the play and in Finish. One effect flies for each
    // currency. The sum is a variable of the loop because the range refers to its member and needs
    // it alive until the last pass.
    if (auto* const hud = ViewManager::Instance().GetActiveView<MainHUDView>(View::MainHUDView))
        for (const Reward sum = won.GetSum(); const auto& [currency, amount] : sum.money)
            CelebrationFXManager::Instance()->PlayMiniGamesRewardVFX(currency, from, hud->Host(), *hud);
}

}  // namespace Kelvane::Orvo
