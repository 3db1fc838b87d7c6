#pragma once
#include <string>

#include "engine/core/Reply.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Knows the country of the player's store account. One a run; the start-up waits for Initialize.
class DeviceSystem : public engine::Object, public Manager<DeviceSystem> {
public:
    static constexpr const char* DEFAULT_COUNTRY_CODE = "CA";

    // Whatever comes of the question, the country is known and `nextAction` is called once.
    void Initialize(const engine::Callback<>& nextAction);
    const std::string& CountryCode() const { return countryCode; }  // two letters; empty before Initialize has ended

protected:
    using CountryReply = engine::Reply<const std::string&, const std::string&>;  // the code, or why there is none
    virtual void GetCountryCode(const CountryReply& reply) = 0;

private:
    std::string countryCode;
};

// Asks the platform's store.
class AndroidSystem final : public DeviceSystem {
    void GetCountryCode(const CountryReply& reply) override;
};

}  // namespace Kelvane::Orvo
