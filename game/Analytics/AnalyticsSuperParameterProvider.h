#pragma once
#include "game/Analytics/IAnalyticsSuperParameterProvider.h"

namespace Kelvane::Orvo {

class AnalyticsSuperParameterProvider final : public IAnalyticsSuperParameterProvider {
public:
    void AppendSuperParametersToPayload(AnalyticsPayload& payload) override;
};

}  // namespace Kelvane::Orvo
