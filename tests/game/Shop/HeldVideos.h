/*
 * Stands in for the video service: loading and readiness are answered with yes at once, while a
 * shown video only keeps its listener until the test calls Begin and then EndSeen. Both need a
 * Show before them.
 */
#pragma once
#include <memory>
#include <utility>

#include "services/Ads/RewardedVideos.h"

namespace Kelvane::Orvo {

// Videos that a test begins and ends:
//
//     HeldVideos& videos = HeldVideos::Install();
class HeldVideos final : public services::RewardedVideos {
public:
    static HeldVideos& Install() {
        auto made = std::make_unique<HeldVideos>();
        HeldVideos& videos = *made;
        services::RewardedVideos::Install(std::move(made));
        return videos;
    }
    void Start(const std::string&, engine::Callback<bool> answered) override { answered(true); }
    void Load(engine::Callback<bool> answered) override { answered(true); }
    bool IsReady() const override { return true; }
    void Show(const std::string&, engine::Callback<Event> hears) override { told = std::move(hears); }

    bool IsAskedFor() const { return static_cast<bool>(told); }
    void Begin() const { told(Event::Displayed); }
    void EndSeen() {
        // Emptied before the calls, so a listener may ask for the next video meanwhile without
        // losing it.
        const auto heard = std::exchange(told, {});
        heard(Event::Rewarded);
        heard(Event::Closed);
    }

private:
    engine::Callback<Event> told;
};

}  // namespace Kelvane::Orvo
