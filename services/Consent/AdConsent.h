#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/ServiceMood.h"

namespace services {

// What players allow the advertisers. Both questions are answered once, with an error or an empty text.
class AdConsent : public Installed<AdConsent> {
public:
    enum class Requirement : int32_t { Unknown, NotRequired, Required };
    virtual void Update(engine::Callback<const std::string&> answered) = 0;
    virtual void ShowFormIfRequired(engine::Callback<const std::string&> answered) = 0;
    virtual bool CanRequestAds() const = 0;
    virtual Requirement GetRequirement() const = 0;  // whether players must be able to change their mind
    virtual void Reset() = 0;
};

// Nobody is asked, as nothing is shown by strangers.
class EmbeddedConsent final : public AdConsent {
public:
    ServiceMood mood;
    Requirement requirement = Requirement::NotRequired;
    bool isGiven = true;

    void Update(engine::Callback<const std::string&> answered) override {
        mood.Answer([answered](Outcome o) { Tell(o, answered); });
    }
    void ShowFormIfRequired(engine::Callback<const std::string&> answered) override {
        mood.Answer([this, answered](Outcome o) {
            isGiven |= o == Outcome::Answered;
            Tell(o, answered);
        });
    }
    bool CanRequestAds() const override { return isGiven; }
    Requirement GetRequirement() const override { return requirement; }
    void Reset() override { isGiven = requirement == Requirement::NotRequired; }

private:
    static void Tell(Outcome o, const engine::Callback<const std::string&>& answered) {
        answered(o == Outcome::Answered ? "" : "The consent platform can't be reached");
    }
};

}  // namespace services
