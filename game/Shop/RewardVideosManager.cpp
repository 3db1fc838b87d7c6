/*
 * Keeps a rewarded video loaded and plays it when a feature asks. Start connects to the video
 * service once consent allows it, and LoadVideo then requests a video; LoadLater repeats a failed
 * request, and the end of each video requests the next. ShowVideo checks the connection, calls
 * Begin and waits on a shared Course, whose flags Begin's callback sets as the service sends its
 * events. The reward is paid from that callback, so it doesn't depend on how far ShowVideo has
 * come.
 */
#include "game/Shop/RewardVideosManager.h"

#include <optional>

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Device/MemoryCleaner.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/Settings/AdvertisingConsent.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Ads/RewardedVideos.h"

namespace Kelvane::Orvo {

using services::RewardedVideos;

// Seconds until the video has to begin; how long it then plays doesn't count.
static constexpr double LONGEST_WAIT = 10;
static constexpr float SECONDS_UNTIL_NEXT_LOAD = 30;
static constexpr const char *PLACEMENT = "RewardVideo", *NETWORK = "VideoAdIronSource";

static const bool started =
    ParkStartUp::Add(ParkStage::Systems, 91, Parks::All, [](ParkManager&) { RewardVideosManager::Instance().Start(); });

namespace {

engine::PerRun<bool> isShowing;

// Goes with the task that waits for the video, also when the screen that asked is closed in the middle of it.
struct Showing {
    const LoadingOverlay overlay;
    Showing() { isShowing = true; }
    ~Showing() { isShowing = false; }
};

}  // namespace

void RewardVideosManager::Start() {
    if (!AdvertisingConsent::AllowsAds()) return;
    // Start is called at a park's start and after a change of consent, so it can run more than
    // once. The flag is set before the service answers, which keeps a call in between from
    // starting it twice. An answer without videos clears it, and the next call tries again.
    if (std::exchange(isStarted, true)) return LoadVideo();
    const auto answered = [this](bool hasVideos) {
        isStarted = hasVideos;
        if (hasVideos) LoadVideo();
    };
    RewardedVideos::Instance().Start(PlayerBasicInfo::Instance()->PlayfabId(), {this, answered});
}

void RewardVideosManager::ChangeConsent() {
    // A second request while the question is still open is dropped.
    if (!asking.IsRunning()) asking = engine::StartTask(AskAnew());
}
engine::Task<> RewardVideosManager::AskAnew() {
    AdvertisingConsent::Forget();
    auto consent = AdvertisingConsent::Ask();
    co_await consent;
    // Start reads the new answer itself and does nothing if it is a no.
    Start();
}

void RewardVideosManager::LoadVideo() {
    // Does nothing while a video is loading or ready, so it can be called after each start,
    // failure and end without counting requests.
    if (!AdvertisingConsent::AllowsAds() || isLoadingVideo || RewardedVideos::Instance().IsReady()) return;
    isLoadingVideo = true;
    const auto answered = [this](bool isLoaded) {
        isLoadingVideo = false;
        if (!isLoaded && !waiting.IsRunning()) waiting = engine::StartTask(LoadLater());
    };
    RewardedVideos::Instance().Load({this, answered});
}
engine::Task<> RewardVideosManager::LoadLater() {
    co_await engine::RealSeconds(SECONDS_UNTIL_NEXT_LOAD);
    // The handle is let go first, because this task is still running. If the service reported a
    // failure within LoadVideo, waiting would otherwise count as busy, and no further try would be
    // started.
    waiting = {};
    LoadVideo();
}

bool RewardVideosManager::CanPlayVideos() const { return AdvertisingConsent::AllowsAds() && RewardedVideos::Instance().IsReady(); }

engine::Task<bool> RewardVideosManager::ShowVideo(RewardVideoType videoType, std::string noAdsAvailableLocLine, engine::Callback<> onSeen) {
    // Also requests a video, so that a later try may find one. It returns false so that callers
    // can end with it.
    const auto tellThatThereIsNone = [&] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage(noAdsAvailableLocLine, GameWarningMessageType::Normal);
        LoadVideo();
        return false;
    };
    if (!CanPlayVideos() || *isShowing) co_return tellThatThereIsNone();
    // In an optional, so that the overlay and the flag can go before the coroutine ends, and come
    // back for a late video.
    std::optional<Showing> showing(std::in_place);
    // Repeated until the check reports that it was started; its result is waited for after that.
    // Readiness is tested again below, since the video may have gone meanwhile.
    co_await engine::Until([] { return ConnectionManager::StartCheckForInternetConnection(""); });
    co_await engine::Until([] { return ConnectionManager::CheckingDone(); });
    std::string reason;
    if (!ConnectionManager::GetLastInternetConnectionCheckResult(reason) || !CanPlayVideos()) {
        showing.reset();
        co_return tellThatThereIsNone();
    }

    const std::shared_ptr<const Course> course = Begin(videoType, std::move(onSeen));
    // Asked for at second 100, the video has until second 110. A failure counts as an answer too,
    // so it ends the wait early.
    const double latest = engine::Clock::UnscaledTime() + LONGEST_WAIT;
    const auto hasAnswered = [&course] { return course->hasBegun || course->isOver; };
    co_await engine::Until([hasAnswered, latest] { return hasAnswered() || engine::Clock::UnscaledTime() > latest; });
    const bool isLate = !hasAnswered();
    if (isLate) {  // the player goes on, and is paid all the same if it comes
        // The overlay goes before the message, which the player has to read. It returns once the
        // video begins or fails after all.
        showing.reset();
        ReportError(videoType);
        tellThatThereIsNone();
        co_await engine::Until(hasAnswered);
        showing.emplace();
    }
    // To be read where no video covers the screen: the service in this process has no pictures.
    if (!course->isOver) ViewManager::Instance().UpdateView(View::OverlayLoadingView, engine::Data(Localized("video__imagine")));
    co_await engine::Until([&course] { return course->isOver; });
    showing.reset();
    if (course->hasFailed) {
        // The error was reported and the message shown when the time ran out, so neither is
        // repeated.
        if (isLate) co_return false;  // as the player has read
        ReportError(videoType);
        co_return tellThatThereIsNone();
    }
    // The game may be loading again, after a long absence: what the reward goes to comes with it.
    co_await engine::Until([] { return !SocialPlatformsManager::Instance()->IsInLoadingScreen; });
    // A video that was closed too early gives false without a message.
    co_return course->wasSeen;
}

std::shared_ptr<const RewardVideosManager::Course> RewardVideosManager::Begin(RewardVideoType videoType, engine::Callback<> onSeen) {
    const auto course = std::make_shared<Course>();
    MemoryCleaner::CleanMemory();
    // Holds the course and onSeen by value, so events that arrive after ShowVideo has gone still
    // find both. The flags only ever turn from false to true, so a repeated event undoes nothing.
    const auto told = [this, course, videoType, onSeen](RewardedVideos::Event event) {
        course->hasBegun |= event == RewardedVideos::Event::Displayed;
        course->isOver |= event == RewardedVideos::Event::Closed || event == RewardedVideos::Event::Failed;
        course->hasFailed |= event == RewardedVideos::Event::Failed;
        if (course->isOver) LoadVideo();
        // The exchange returns the former value, so a second Rewarded event neither pays nor
        // reports again.
        if (event == RewardedVideos::Event::Rewarded && !std::exchange(course->wasSeen, true)) {
            onSeen();
            ReportSeen(videoType);
        }
        if (event == RewardedVideos::Event::Displayed) EventSystem::Dispatch<UIEvent::VideoAdPlacementEntered>();
        if (event == RewardedVideos::Event::Closed) EventSystem::Dispatch<UIEvent::VideoAdPlacementExited>();
    };
    RewardedVideos::Instance().Show(PLACEMENT, {this, told});
    return course;
}

void RewardVideosManager::ReportError(RewardVideoType videoType) const {
    AnalyticsWrapper::SendEvent("videoAdError", {{"videoAdNetworkError", NETWORK},
                                                 {"videoAdFeature", videoType},
                                                 {"videoAdPlayerLevel", Account::GetPlayerLevel()},
                                                 {"videoAdErrorType", "Video Error"}});
}
void RewardVideosManager::ReportSeen(RewardVideoType videoType) const {
    // Billboards report the tickets from their landmark data, all other features 0.
    const int32_t tickets = videoType == RewardVideoType::Billboard ? LandmarkDatabase::GetTicketBillboardData().ticketGain : 0;
    AnalyticsWrapper::SendEvent("videoAdSeen", {{"videoAdNetwork", NETWORK},
                                                {"videoAdFeature", videoType},
                                                {"videoAdTicketsAmount", tickets},
                                                {"videoAdPlayerLevel", Account::GetPlayerLevel()},
                                                {"videoAdParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    EventSystem::Dispatch<ConversionValuesEvents::MonetizedAdViewed>();
    AnalyticsWrapper::SendAppsFlyerEvent("videoAdSeen", {{"videoAdFeature", engine::ToText(videoType)}});
}

}  // namespace Kelvane::Orvo
