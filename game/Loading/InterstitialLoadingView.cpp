/*
 * Covers the way into another park with a picture, a progress bar and tips that take turns. Open()
 * either adds the view, whose opening parameters UpdateView() turns into the first picture, or
 * hands the new place to the one already up. From TransitionIn() to TransitionOut() the view
 * listens to LoadingBar for progress and to the event system for loading events, which start the
 * tips, and for seasons, which may change the picture. The member shown holds the current picture,
 * so that the same one isn't faded in twice.
 */
#include "game/Loading/InterstitialLoadingView.h"

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/WorldCover.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Containers/ListExtensions.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Loading/LoadingBar.h"
#include "game/Loading/LoadingTipsDatabase.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(InterstitialLoadingView, loadingScreenBackgroundImage, loadingScreenBackgroundImageWithFadeIn, tipMessage, loadingBar, playerId,
        playerIdLabel, arrows, loadingIndicator, defaultLoadingScreenSprite, waterParkLoadingScreenSprite, scenariosLoadingScreenSprite)
REFLECT_BASE(InterstitialLoadingView, BaseView)
REFLECT_OPERATIONS(InterstitialLoadingView, UI_MoveNext, UI_MovePrevious)
namespace {

// A status without a case gives None, which GetBackgroundFromContext() treats like the main park.
// BiggerParkConversion and VisitingFriendPark have no picture of their own there and get the
// default one.
LoadingScreenEnum ScreenFor(GameStatusEnum status) {
    switch (status) {
        case GameStatusEnum::MainPark:
        case GameStatusEnum::CorpChallenge:
            return LoadingScreenEnum::MainPark;
        case GameStatusEnum::Scenario:
            return LoadingScreenEnum::Scenarios;
        case GameStatusEnum::FriendParkVisit:
            return LoadingScreenEnum::VisitingFriendPark;
        case GameStatusEnum::WaterPark:
            return LoadingScreenEnum::WaterPark;
        case GameStatusEnum::BigParkPreview:
            return LoadingScreenEnum::BiggerParkConversion;
        default:
            return LoadingScreenEnum::None;
    }
}

}  // namespace

InterstitialLoadingView* InterstitialLoadingView::Open(GameStatusEnum gameStatus, FilterEnum season) {
    auto* const open = ViewManager::Instance().GetActiveView<InterstitialLoadingView>(View::InterstitialLoadingView);
    if (open && ViewManager::Instance().IsActiveView(View::InterstitialLoadingView)) {  // not on its way out
        // Set before the background is updated, since that choice reads it. Tips that already run
        // aren't drawn anew: they stay those of the earlier place.
        open->loadingScreen = ScreenFor(gameStatus);
        open->UpdateBackground(season);
        return open;
    }
    return dynamic_cast<InterstitialLoadingView*>(
        ViewManager::Instance().AddView(View::InterstitialLoadingView, OpeningParameters{gameStatus, season}));
}

void InterstitialLoadingView::OnCreated() { RefreshPlayerId(); }

void InterstitialLoadingView::TransitionIn() {
    // Emptied by hand, because LoadingBar tells its listeners of a value only when it is set.
    SetLoadingPercentage(0);
    LoadingBar::OnProgressUpdated().Add({this, &InterstitialLoadingView::SetLoadingPercentage});
    SetShown(arrows, false);
    SetText(tipMessage, "");
    EventSystem::Register<LoadingEvents, SeasonalEvent>(this);
    SetLoadingIndicatorActive(true);
    BaseView::TransitionIn();
}

void InterstitialLoadingView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Names the same object and method that TransitionIn() added. It goes before the fade, so that
    // the progress of a next load doesn't move a bar that is leaving.
    LoadingBar::OnProgressUpdated().Remove({this, &InterstitialLoadingView::SetLoadingPercentage});
    EventSystem::Unregister<LoadingEvents, SeasonalEvent>(this);
    StartTask(FadeOut(std::move(onOutComplete)));
}

// Takes the callback by value, since the task goes on after TransitionOut() has returned. Without
// a CanvasGroup there is nothing to fade, and the base takes over at once.
engine::Task<> InterstitialLoadingView::FadeOut(ViewTransitionComplete onOutComplete) {
    if (auto* const all = Host().Get<engine::CanvasGroup>()) {
        all->SetCatchesTouches(false);  // the player may begin at once
        if (auto* const cover = Host().Get<engine::WorldCover>()) cover->SetEnabled(false);
        // A fade begun before this wait would lose part of its 0.5 seconds to one long frame.
        co_await engine::NextFrame();  // the world's first picture takes longest
        co_await engine::WaitFor(engine::FadeTo(*all, 0, FADE_OUT_SECONDS));
    }
    BaseView::TransitionOut(std::move(onOutComplete));
}

void InterstitialLoadingView::UpdateView(const engine::Data& data) {
    if (const auto* parameters = data.Need<OpeningParameters>()) SetBackground(*parameters);
}

void InterstitialLoadingView::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (gameEvent.Is<LoadingEvents>()) {
        // The first loading event other than SetQuality starts the tips. Later ones change
        // nothing, as showRandomTips stays true from then on.
        if (gameEvent != LoadingEvents::SetQuality && !showRandomTips) StartTips();
    }
    if (const auto* const season = gameEvent.Need<SeasonalEvent::EnableSeasonal>(data)) UpdateBackground(*season);
    if (const auto* const season = gameEvent.Need<SeasonalEvent::SeasonUpdated>(data)) UpdateBackground(*season);
}

void InterstitialLoadingView::OnUpdate() {
    RefreshPlayerId();
    if (!showRandomTips) return;
    timeUntilNextTip -= engine::Clock::DeltaTime();
    if (timeUntilNextTip < 0) UI_MoveNext();
}

// ---- The picture

void InterstitialLoadingView::SetBackground(const OpeningParameters& parameters) {
    loadingScreen = ScreenFor(parameters.gameStatus);
    shown = GetBackgroundFromContext(parameters.season);
    // Where the choice gives no picture, the default one stands in. UpdateBackground() keeps the
    // picture that is there instead.
    if (!shown) shown = defaultLoadingScreenSprite;
    if (loadingScreenBackgroundImage) loadingScreenBackgroundImage->SetPicture(shown);
}

std::shared_ptr<engine::Picture> InterstitialLoadingView::GetBackgroundFromContext(FilterEnum season) const {
    // Seasons dress the main park only: with a season given, None and MainPark load its picture,
    // while WaterPark still gets its own sprite.
    const bool isMainPark = loadingScreen == LoadingScreenEnum::None || loadingScreen == LoadingScreenEnum::MainPark;
    if (isMainPark && season != FilterEnum::None) return engine::Assets::Load<engine::Picture>(SeasonalLook::Of(season).loadingScreen);
    if (loadingScreen == LoadingScreenEnum::WaterPark) return waterParkLoadingScreenSprite;
    if (loadingScreen == LoadingScreenEnum::Scenarios) return scenariosLoadingScreenSprite;
    return defaultLoadingScreenSprite;
}

void InterstitialLoadingView::UpdateBackground(FilterEnum season) {
    const auto picture = GetBackgroundFromContext(season);
    // The exchange stores the new picture and gives back the old one to compare with, so a
    // repeated season stops here instead of fading again. It stands last: without a picture or an
    // image to fade, shown keeps its value.
    if (!picture || !loadingScreenBackgroundImageWithFadeIn || picture == std::exchange(shown, picture)) return;
    loadingScreenBackgroundImageWithFadeIn->SetPicture(picture);
    engine::FadeTo(*loadingScreenBackgroundImageWithFadeIn, MAX_OPACITY, SEASONAL_IMAGE_FADE_IN_DURATION_IN_SECONDS);
}

// ---- Progress and tips

void InterstitialLoadingView::SetLoadingIndicatorActive(bool active) { SetShown(loadingIndicator, active); }
void InterstitialLoadingView::SetLoadingPercentage(float percentage) {
    if (loadingBar) loadingBar->SetNormalizedValue(percentage);
}

void InterstitialLoadingView::StartTips() {
    const Account* const account = Account::Instance();
    shuffledTipsList.clear();
    // Without an account the level counts as 1. The translated texts are copied, so the list needs
    // nothing from the database afterwards, but doesn't follow a later change of language either.
    for (const std::string& key : LoadingTipsDatabase::GetTipsToUseForPlayerLevel(loadingScreen, account ? account->playerLevel : 1))
        shuffledTipsList.push_back(Localized(key));
    ListExtensions::Shuffle(shuffledTipsList);
    showRandomTips = true;
    SetShown(arrows, true);
    // Steps on from the current index, so of five tips the one at index 1 comes first. After the
    // shuffle that makes no difference.
    UI_MoveNext();
}

void InterstitialLoadingView::MoveTip(int step) {
    // Set for steps by hand as well, so that a tip always gets its full 5 seconds, and before the
    // empty list returns, else OnUpdate() would call again in each frame.
    timeUntilNextTip = TIME_BETWEEN_TIPS_IN_SECONDS;
    const int count = static_cast<int>(shuffledTipsList.size());
    if (count == 0) return;
    // Adding count keeps a step back from going negative: from 0 of 5 it gives (0 - 1 + 5) % 5 =
    // 4, and a step on from 4 gives (4 + 1 + 5) % 5 = 0.
    currentTipIndex = (currentTipIndex + step + count) % count;
    SetText(tipMessage, shuffledTipsList[static_cast<size_t>(currentTipIndex)]);
}

void InterstitialLoadingView::RefreshPlayerId() {
    if (!playerId) return;
    const std::string& shown = playerId->GetText();
    // Only an empty text, N/A or the waiting text is replaced. Once a real id stands there, the
    // calls from OnUpdate() end here.
    if (!shown.empty() && shown != "N/A" && shown != PLAYER_ID_NOT_CONNECTED_YET) return;
    const std::string id =
        SocialPlatformsManager::IsPlayfabConnected() ? SocialPlatformsManager::GetPlayerPlayfabId() : PLAYER_ID_NOT_CONNECTED_YET;
    if (id == shown) return;
    playerId->SetText(id);
    playerId->Host().SetActive(!id.empty());
    SetShown(playerIdLabel, !id.empty());
}

}  // namespace Kelvane::Orvo
