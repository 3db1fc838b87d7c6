#include "game/ParkEditor/ParkEditor.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Park/ParkStartUp.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewEnum.h"

namespace Kelvane::Orvo {
namespace {

// Until there is an editor, which hears this and much more.
class BuildMenuOpener final : public engine::Object, public Manager<BuildMenuOpener, Lifetime::Park>, public IEventObserver {
public:
    BuildMenuOpener() { EventSystem::Register<UIEvent>(this); }
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override {
        if (gameEvent == UIEvent::BuildButtonPressed && data.Or(true) && !ParkEditor::HasInstance())
            ModalPanelsManager::Instance()->RequestImmediateDisplay({View::ParkEntitySelectionHUDView});
    }
};
const bool opener = ParkStartUp::Add(
    ParkStage::WorldLoaded, 1, [](ParkManager&) { BuildMenuOpener::Create(); },
    [] { EventSystem::UnregisterFromAll(BuildMenuOpener::Instance()); });

}  // namespace

bool ParkEditor::IsReloadingOrQuitting() const { return false; }
ParkState ParkEditor::GetParkState() {
    NOT_BUILT_YET("the park editor: none is open");
    return ParkState::None;
}

}  // namespace Kelvane::Orvo
