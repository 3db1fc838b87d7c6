/*
 * Plays the part of the ad networks inside the process: answers go through the object's mood,
 * whose Outcome decides between success and failure. Load and RequestContent set isReady and Show
 * takes it back, so a new load is needed before the next showing. Play is the coroutine that sends
 * a video's events over real time.
 */
#include "engine/core/Later.h"
#include "engine/core/Task.h"
#include "services/Ads/Offerwall.h"
#include "services/Ads/RewardedVideos.h"

namespace services {

void EmbeddedVideos::Start(const std::string&, engine::Callback<bool> answered) {
    mood.Answer([answered](Outcome o) { answered(o == Outcome::Answered); });
}
void EmbeddedVideos::Load(engine::Callback<bool> answered) {
    mood.Answer([this, answered](Outcome o) {
        isReady = o == Outcome::Answered;
        answered(isReady);
    });
}

static engine::Task<> Play(float seconds, bool isWatchedToTheEnd, engine::Callback<RewardedVideos::Event> told) {
    told(RewardedVideos::Event::Displayed);
    co_await engine::RealSeconds(seconds);
    if (isWatchedToTheEnd) told(RewardedVideos::Event::Rewarded);
    told(RewardedVideos::Event::Closed);
}
void EmbeddedVideos::Show(const std::string&, engine::Callback<Event> told) {
    // Taken at the call and not in the answer, so a second Show without a Load between fails even
    // while the first is awaited.
    const bool hasVideo = std::exchange(isReady, false);
    mood.Answer([=, this](Outcome o) {
        if (o == Outcome::Answered && hasVideo)
            engine::StartTask(Play(length, isWatchedToTheEnd, told));
        else
            told(Event::Failed);
    });
}

void EmbeddedOfferwall::Connect(const std::string&, engine::Callback<bool> answered) {
    mood.Answer([answered](Outcome o) { answered(o == Outcome::Answered); });
}
void EmbeddedOfferwall::RequestContent(const std::string&, engine::Callback<bool> answered) {
    mood.Answer([this, answered](Outcome o) {
        isReady = o == Outcome::Answered && hasOffers;
        answered(isReady);
    });
}
void EmbeddedOfferwall::Show(engine::Callback<> shown, engine::Callback<> dismissed) {
    isReady = false;
    mood.Answer([shown, dismissed](Outcome) {
        shown();
        engine::Later([dismissed] { dismissed(); });
    });
}
void EmbeddedOfferwall::AskBalance(engine::Callback<bool, int32_t> answered) {
    mood.Answer([this, answered](Outcome o) {
        const bool isAnswered = o == Outcome::Answered;
        // Only an answered call empties earned: with 5 earned it tells 5 and then 0, while a
        // failed one tells 0 and keeps the 5.
        answered(isAnswered, isAnswered ? std::exchange(earned, 0) : 0);
    });
}

}  // namespace services
