#pragma once
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/core/OrderedMap.h"
#include "game/Analytics/AnalyticsPayload.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Keeps the crash reports told of the game's state: named values, asked anew each time SetMetadata runs.
class DiagnosticHandler final : public engine::Object, public Manager<DiagnosticHandler> {
public:
    // It may be asked at any time of the run, so it looks first whether the manager it reads is there.
    using GetParameter = std::function<AnalyticsPayloadValue()>;

    void Register(const std::string& eventName, GetParameter getParameterFunction);  // in place of an earlier one of this name
    void SetMetadata() const;                                                        // a value that fails is logged and left as it was
    std::string Describe() const;                                                    // the same to read, a line each

private:
    engine::OrderedMap<std::string, GetParameter> parameters;
};

}  // namespace Kelvane::Orvo
