#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/ServiceMood.h"

namespace services {

// The platform's store for purchases with money.
class PlatformStore : public Installed<PlatformStore> {
public:
    // Ends as "initialized" or "failed" (with the reason), on a later frame.
    virtual void Start(engine::Callback<> initialized, engine::Callback<const std::string&> failed) = 0;
    virtual bool IsInstalled() const = 0;
    // The two-letter code of the store account's country, or a failure text.
    virtual void GetCountry(engine::Callback<const std::string&> succeeded, engine::Callback<const std::string&> failed) = 0;
};

class EmbeddedStore final : public PlatformStore {
public:
    ServiceMood mood;
    bool installed = true;
    std::string country = "CA";

    void Start(engine::Callback<> initialized, engine::Callback<const std::string&> failed) override {
        mood.Answer([=](Outcome o) { o == Outcome::Answered ? initialized() : failed("The store can't be reached"); });
    }
    bool IsInstalled() const override { return installed; }
    void GetCountry(engine::Callback<const std::string&> succeeded, engine::Callback<const std::string&> failed) override {
        mood.Answer([=, this](Outcome o) { o == Outcome::Answered ? succeeded(country) : failed("The store can't be reached"); });
    }
};

}  // namespace services
