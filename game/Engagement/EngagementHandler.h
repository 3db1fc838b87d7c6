#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Engagement/DeltaDNAEngagementHandler.h"

namespace Kelvane::Orvo {

class EngagementParameterOverrideSystem;
class EngagementPopupSystem;
class EngagementRewardSystem;

// Asks what there is for this player when a park has loaded, and hands the answers out: rows to replace, rewards, pop-ups, and the sides of
// A/B tests. Belongs to one login of the player.
class EngagementHandler final : public DeltaDNAEngagementHandler,
                                public Manager<EngagementHandler, Lifetime::Login>,
                                public IEventObserver {
public:
    // Shop packs between which the flags below choose.
    static constexpr const char* AB_TEST_CANADA_DAY_BUNDLE_A = "Bundle_CanadaDay";
    static constexpr const char* AB_TEST_CANADA_DAY_BUNDLE_B = "Bundle_CanadaDay_B";
    static constexpr const char* INDEPENDENCE_DAY_BUNDLE_STRING = "Bundle_IndependenceDay";
    static constexpr int32_t MINIMAL_LEVEL_TO_SHOW_EXTRA_PACK = 5;

    EngagementHandler();
    void Dispose() override;

    // What comes for one that was never set is lost, with an error line.
    void SetParameterOverrideSystem(engine::Ref<EngagementParameterOverrideSystem> parameterOverrideSystem);
    void SetRewardSystem(engine::Ref<EngagementRewardSystem> rewardSystem);
    void SetPopupSystem(engine::Ref<EngagementPopupSystem> popupSystem);

    // Whether the button is offered that gives something for watching an ad.
    bool IsAdActive() const;
    bool IsDayZeroTripleBundleActive = false, IsDayZeroAllInOneBundleActive = false;
    bool IsCanadaDayPriceAActive = false;

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void OnGameParametersReceived(const engine::JsonMap& parameters) override;
    void OnEngagementRequestCompleted(const Engagement& engagement) override;
    void OnEngagementRequestFailed(std::string_view error, std::string_view decisionPointName) override;

private:
    void HandleEngagementParameter(std::string_view name, const engine::Json& value);
    void HandleABTest(std::string_view name, const engine::Json& value);
    void HandleParameterOverrideRequests(const std::string& json);
    void HandleRewardRequests(const std::string& json);
    void HandlePopupRequest(const std::string& json);

    engine::Ref<EngagementParameterOverrideSystem> engagementParameterOverrideSystem;
    engine::Ref<EngagementRewardSystem> engagementRewardSystem;
    engine::Ref<EngagementPopupSystem> engagementPopupSystem;
    bool isAdButtonActive = true;
};

}  // namespace Kelvane::Orvo
