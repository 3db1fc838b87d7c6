#include <string>
#include <utility>

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class HUDPicturesTest : public HUDTest {
protected:
    void Show(std::string name) {
        Picture("HUD" + name + suffix);
    }
    // Touches something of the park's screen and closes what opened.
    void Tour() {
        Show("Rest");
        TapTile({34, 10});
        Pass(1);
        Show("Panel");
        TapElement(View::InfoPanel, "infoButton");
        Show("PanelStats");
        if (IsShown(View::InfoPanel, "priceTuningButton")) TapElement(View::InfoPanel, "priceTuningButton");
        Show("PanelPrice");
        TapElement(View::InfoPanel, "closeButton");
        Pass(1);
        for (const auto& [bar, name] : {std::pair{"parkValueInfoBar", "Value"}, {"peepsInfoBar", "Guests"}, {"happinessInfoBar", "Happiness"}}) {
            Touch(bar);
            Show(name);
            Touch(bar);
        }
        Touch("playerLevel");
        Pass(1);
        Show("Level");
    }
    std::string suffix;
};

TEST_F(HUDPicturesTest, Phone) {
    if (!MakesPictures()) GTEST_SKIP();
    OpenBusyPark();
    Tour();
}
TEST_F(HUDPicturesTest, LongPhoneInGerman) {
    if (!MakesPictures()) GTEST_SKIP();
    screen = {2340, 1080};
    suffix = "Long";
    OpenBusyPark();
    Localization::Instance()->ChangeLanguage(Language::German);
    Pass(1);
    Tour();
}
TEST_F(HUDPicturesTest, TabletInJapanese) {
    if (!MakesPictures()) GTEST_SKIP();
    screen = {1024, 768};
    suffix = "Tablet";
    OpenBusyPark();
    Localization::Instance()->ChangeLanguage(Language::Japanese);
    Pass(1);
    Tour();
}

}  // namespace
}  // namespace Kelvane::Orvo
