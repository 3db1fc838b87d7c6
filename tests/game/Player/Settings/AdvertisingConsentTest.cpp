/*
 * Holds a consent form open while a park is asked for, and checks that the park waits until the
 * form is closed. A fake consent service keeps the form's callback instead of calling it, so the
 * test decides when the player is done. The service has to be installed and the feature switched
 * on before the hub is told to load the park.
 */
#include "game/Player/Settings/AdvertisingConsent.h"

#include "game/Core/Start/FeatureStateManager.h"
#include "game/Park/Park.h"
#include "game/ParkHub/ParkHubManager.h"
#include "services/Consent/AdConsent.h"
#include "tests/game/GameDatabase/TestTables.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

using AdvertisingConsentTest = ParkTest;

// Its form stays on the screen until the test closes it.
class SlowConsent final : public services::AdConsent {
public:
    engine::Callback<const std::string&> formClosed;
    bool isFormShown = false;

    // Answers at once, so that only the form can hold up the start.
    void Update(engine::Callback<const std::string&> answered) override { answered(""); }
    void ShowFormIfRequired(engine::Callback<const std::string&> answered) override {
        isFormShown = true;
        formClosed = std::move(answered);
    }
    bool CanRequestAds() const override { return true; }
    Requirement GetRequirement() const override { return Requirement::Required; }
    void Reset() override {}
};

TEST_F(AdvertisingConsentTest, IsAskedForBeforeAParkOpensHoweverLongThePlayerTakes) {
    OpenPark();
    GoToHub();
    auto made = std::make_unique<SlowConsent>();
    // The service is given away two statements later and the pointer is empty then. This reference
    // is how the test still sees the form and closes it.
    SlowConsent& consent = *made;
    services::AdConsent::Install(std::move(made));
    TestTables tables{{"FeatureStates", R"([{"feature":22,"enabled":true}])"}};
    FeatureStateManager::Instance().Initialize(tables, {{"", FeatureEnum::GoogleAdsConsentForm, true}});

    ParkHubManager::Instance()->LoadPark(GameStatusEnum::MainPark);
    ASSERT_TRUE(PassUntil([&] { return consent.isFormShown; }));
    // Any time limit on the form shorter than this would let the park open and fail the next
    // check.
    Pass(90);
    EXPECT_FALSE(Park::IsCurrentlyInPark());
    consent.formClosed("");
    EXPECT_TRUE(PassUntil(&Park::IsCurrentlyInPark));
}

}  // namespace
}  // namespace Kelvane::Orvo
