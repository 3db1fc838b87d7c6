#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/ServiceMood.h"

namespace services {

// Videos of advertisers. A load ends as loaded or failed.
class RewardedVideos : public Installed<RewardedVideos> {
public:
    // A shown video tells these in this order: Displayed, Rewarded if it was watched to its end, Closed. Or it fails, and that is all.
    enum class Event { Displayed, Rewarded, Closed, Failed };
    virtual void Start(const std::string& userId, engine::Callback<bool> answered) = 0;  // whether there will be videos
    virtual void Load(engine::Callback<bool> answered) = 0;
    virtual bool IsReady() const = 0;
    virtual void Show(const std::string& placement, engine::Callback<Event> told) = 0;
};

// Has always a video, of a few seconds and without a picture.
class EmbeddedVideos final : public RewardedVideos {
public:
    ServiceMood mood;
    bool isWatchedToTheEnd = true;
    float length = 2;  // in seconds of real time

    void Start(const std::string& userId, engine::Callback<bool> answered) override;
    void Load(engine::Callback<bool> answered) override;
    bool IsReady() const override { return isReady; }
    void Show(const std::string& placement, engine::Callback<Event> told) override;

private:
    bool isReady = false;
};

}  // namespace services
