#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/ServiceMood.h"

namespace services {

// A wall of advertisers' offers, for which players earn tickets. Each call is answered once.
class Offerwall : public Installed<Offerwall> {
public:
    virtual void Connect(const std::string& userId, engine::Callback<bool> answered) = 0;
    virtual void RequestContent(const std::string& placement, engine::Callback<bool> answered) = 0;  // whether there are offers
    virtual bool IsReady() const = 0;
    virtual void Show(engine::Callback<> shown, engine::Callback<> dismissed) = 0;  // only when it is ready
    // What was earned and not told before: 0 for nothing. False: it can't be had now, and waits.
    virtual void AskBalance(engine::Callback<bool, int32_t> answered) = 0;
};

// Has no offers, unless a test brings some.
class EmbeddedOfferwall final : public Offerwall {
public:
    ServiceMood mood;
    bool hasOffers = false;
    int32_t earned = 0;

    void Connect(const std::string& userId, engine::Callback<bool> answered) override;
    void RequestContent(const std::string& placement, engine::Callback<bool> answered) override;
    bool IsReady() const override { return isReady; }
    void Show(engine::Callback<> shown, engine::Callback<> dismissed) override;
    void AskBalance(engine::Callback<bool, int32_t> answered) override;

private:
    bool isReady = false;
};

}  // namespace services
