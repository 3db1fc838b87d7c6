#pragma once
#include <cstdint>
#include <optional>

#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// The coins that wait in a building or at the gate, and what comes in. It knows until when they are credited. Reading it changes nothing;
// whoever changes what comes in settles it, which credits the time before by what came in then. All of this is saved, so a night away
// brings what the park of the evening earns.
struct Till {
    REFLECTED;
    struct Flow {
        REFLECTED;
        double perHour = 0;           // also from the guests that campaigns bring
        double withoutCampaigns = 0;  // once they are over
        double storage = 0;           // there is no room for more
    };

    double Cash() const { return AsOfNow().cash; }
    std::optional<engine::DateTime> FullSince() const;  // none while there is room
    std::optional<engine::DateTime> FullAt() const;     // or will be, as coins come in now; none if never
    // None before it was opened.
    std::optional<engine::DateTime> CreditedUntil() const;

    void Open(engine::DateTime since, const Flow& newFlow);  // with what was left in it
    void Settle(const Flow& newFlow);                        // nothing for a closed one
    uint64_t Take();                                         // whole coins
    void Fill(double newCash);

private:
    Till AsOfNow() const;

    double cash = 0;
    Flow flow;
    int64_t creditedUntil = 0, fullSince = 0;  // ticks of dates; 0: none
};

}  // namespace Kelvane::Orvo
