/*
 * Runs a picture test once for each pairing of a device and a language. The template adds these
 * parameters to any fixture that offers a screen, Open, Pass and Picture, and prepares the game
 * before the test body starts. The macro at the end creates the runs, and the same device and
 * language names mark both the tests and their pictures.
 */
#pragma once
#include <string>
#include <tuple>
#include <utility>

#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"
#include "game/DebugTools/FakeIPhoneX.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {

struct Device {
    // Becomes part of a test's name, where GoogleTest takes only letters, digits and underscores.
    const char* name;
    engine::Vector2 screen;
    bool hasNotch = false;
};

// Pictures of a tour through the game on each kind of device, in a short, a long and a dense language:
//
//     class ShopPicturesTest : public EachDevice<EditorTest> {};
//     TEST_P(ShopPicturesTest, Tour) { ... Show("Shop"); }
//     ON_EACH_DEVICE(ShopPicturesTest);
template <class Base>
class EachDevice : public Base, public ::testing::WithParamInterface<std::tuple<Device, Language>> {
protected:
    // Without pictures the skip returns before the game is opened, and GoogleTest then leaves out
    // the test body. The screen is set before Open, so the game starts in that size; the notch is
    // an object in the scene and follows after.
    void SetUp() override {
        Base::SetUp();
        if (!Base::MakesPictures()) GTEST_SKIP() << "for PICTURES=1";
        this->screen = std::get<Device>(GetParam()).screen;
        this->Open();
        if (std::get<Device>(GetParam()).hasNotch) engine::SceneObject::Create("Notch").Add<FakeIPhoneX>();
        ChangeLanguage();
    }
    void ChangeLanguage() {
        Localization::Instance()->ChangeLanguage(std::get<Language>(GetParam()));
        this->Pass(1);
    }
    void OpenScreen(int32_t view, engine::Data data = {}) {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view, .viewParameters = std::move(data)});
        this->Pass(3);
    }
    // Device and language end the name, so the nine runs don't overwrite each other's pictures.
    void Show(const std::string& name) {
        this->Picture(name + std::get<Device>(GetParam()).name + engine::ToText(std::get<Language>(GetParam())));
    }
};

// Three devices times three languages make nine runs. Device and Language are unqualified, so use
// this inside Kelvane::Orvo.
#define ON_EACH_DEVICE(Test)                                                                                                    \
    INSTANTIATE_TEST_SUITE_P(                                                                                                   \
        Each, Test,                                                                                                             \
        ::testing::Combine(                                                                                                     \
            ::testing::Values(Device{"Phone", {1280, 720}}, Device{"Long", {2340, 1080}, true}, Device{"Tablet", {1024, 768}}), \
            ::testing::Values(Language::English, Language::German, Language::Japanese)),                                        \
        [](const auto& test) { return std::get<Device>(test.param).name + engine::ToText(std::get<Language>(test.param)); })

}  // namespace Kelvane::Orvo
