/*
 * Runs the start-up of AndroidSystem against a store object the test controls, and checks which
 * country code comes out. A test first puts the store into the state it wants, then calls
 * Country(), which waits for the completion callback. When no store can be used, the start-up must
 * still complete, with "CA" as the country.
 */
#include "game/Core/Device/DeviceSystem.h"

#include "services/Store/PlatformStore.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class DeviceSystemTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        auto made = std::make_unique<services::EmbeddedStore>();
        // Taken before the move, since made is empty afterwards and the tests still need to reach
        // the store.
        store = made.get();
        store->country = "FR";
        services::PlatformStore::Install(std::move(made));
    }
    // The country that the start-up goes on with.
    std::string Country() {
        AndroidSystem system;
        int calls = 0;
        system.Initialize({this, [&] { ++calls; }});
        EXPECT_TRUE(PassUntil([&] { return calls > 0; }));
        // These extra frames give a wrongly repeated callback time to show before the calls are
        // counted.
        Frames(3);
        EXPECT_EQ(calls, 1);
        return system.CountryCode();
    }
    services::EmbeddedStore* store = nullptr;
};

TEST_F(DeviceSystemTest, TakesTheStoresCountry) { EXPECT_EQ(Country(), "FR"); }

TEST_F(DeviceSystemTest, NoFailureStopsTheStartUp) {
    store->installed = false;
    ExpectError("No Google Play Store detected, therefore we cannot retrieve properly the CountryCode.");
    EXPECT_EQ(Country(), "CA");

    services::PlatformStore::Install(nullptr);
    ExpectError("Exception: ");
    EXPECT_EQ(Country(), "CA");
}

}  // namespace
}  // namespace Kelvane::Orvo
