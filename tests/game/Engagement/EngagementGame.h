/*
 * Sets up a player in the main park with just the system, events and panels that dialogs need.
 * Tests derive from it, let their code open a dialog, and then read its title or press its
 * buttons. Both go through one search in the active GameDialogView, which finds parts by name.
 */
#pragma once
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {

// The player is in the main park, and dialogs can be shown.
class EngagementGame : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        system = engine::Make<SystemManager>();
        // Created only if there is none, so an event system that already exists keeps its
        // listeners.
        if (!EventSystem::HasInstance()) EventSystem::Create({});
        system->SetCurrentGameStatus(GameStatusEnum::MainPark);
        panels = ModalPanelsManager::Create();
    }
    void TearDown() override {
        // Released in the reverse order of SetUp, and before the screen below them goes.
        panels.reset();
        system.reset();
        ScreenTest::TearDown();
    }
    std::string Title() {  // of the dialog that has opened, if any
        // A dialog that was just asked for gets two frames to appear before its title is read.
        Frames(2);
        const engine::Label* title = Find<engine::Label>("title");
        return title ? title->GetText() : "";
    }
    // The dialog must be open and have this button, since the result of the search is used
    // unchecked.
    void Press(std::string_view button) { Tap(*Find<engine::Button>(button)); }

    std::shared_ptr<SystemManager> system;
    std::shared_ptr<ModalPanelsManager> panels;

private:
    template <class T>
    static T* Find(std::string_view name) {
        auto* const view = Views().GetActiveView<GameDialogView>(View::GameDialogView);
        if (!view) return nullptr;
        // Inactive parts are searched as well, so a part is found even while it is hidden.
        for (T* part : view->Host().GetAllBelow<T>(engine::Inactive::Include))
            if (part->Host().Name() == name) return part;
        return nullptr;
    }
};

}  // namespace Kelvane::Orvo
