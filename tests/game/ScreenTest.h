#pragma once
#include "game/ViewManager/ViewManager.h"
#include "tests/EngineTest.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

// The base of tests with screens: the canvas stands, all views of the game are registered, and the managers that every screen asks live.
class ScreenTest : public EngineTest {
protected:
    void SetUp() override { SetUp({}); }
    void SetUp(engine::TestHost::Options options);

    static ViewManager& Views() { return ViewManager::Instance(); }
    // Makes an id openable as a dialog that shows nothing.
    static void RegisterPlainDialog(int32_t id);
    // Touches the middle of an element, as a finger does, and lets the frames pass that it takes.
    void Tap(const engine::Component& element);
    void PressBack();

    engine::Ref<engine::SceneObject> canvas;
};

}  // namespace Kelvane::Orvo
