#pragma once
#include <functional>
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/ServiceMood.h"

namespace services {

// Answers decision points of the game with parameters that change its tables, prices and pop-ups.
class EngagementService : public Installed<EngagementService> {
public:
    struct Answer {
        int statusCode = 0;
        std::string raw;    // a JSON object with "parameters"
        std::string error;  // empty when it went well
    };
    // `request` is the JSON text of decision point, flavour and parameters. Answered once, on a later frame.
    virtual void Request(const std::string& request, engine::Callback<const Answer&> answered) = 0;
};

// Answers each request with no parameters, or with what a test sets.
class EmbeddedEngagement final : public EngagementService {
public:
    ServiceMood mood;
    std::function<std::string(const std::string& request)> respond = [](const std::string&) { return R"({"parameters":{}})"; };

    void Request(const std::string& request, engine::Callback<const Answer&> answered) override {
        mood.Answer([=, this](Outcome outcome) {
            if (outcome == Outcome::Answered)
                answered({200, respond(request), ""});
            else
                answered({outcome == Outcome::Offline ? 0 : 503, "", "The engagement service can't be reached"});
        });
    }
};

}  // namespace services
