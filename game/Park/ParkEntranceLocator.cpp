#include "game/Park/ParkEntranceLocator.h"

#include "engine/render/Lamp.h"
#include "engine/render/Renderer.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"

namespace Kelvane::Orvo {

REFLECT(ParkEntranceLocator, model)

void ParkEntranceLocator::OnCreated() {
    if (model) model->Build(&Host());
}

void ParkEntranceLocator::OnUpdate() {
    if (!Park::Instance()) return;
    Park::Instance()->GetParkEntrance().SetLocator(*this);
    SetEnabled(false);
}

void ParkEntranceLocator::SetHighlight(const engine::Color& color) {
    constexpr float STRONGEST = 0.65f;  // so much that its shape can still be seen
    const engine::Color cover{color.r, color.g, color.b, color.a * STRONGEST};
    for (auto* const renderer : Host().GetAllBelow<engine::MeshRenderer>(engine::Inactive::Include)) renderer->SetHighlight(cover);
}
void ParkEntranceLocator::SetLightsOn(bool areOn) {
    for (auto* const lamp : Host().GetAllBelow<engine::Lamp>(engine::Inactive::Include)) lamp->SetEnabled(areOn);
}

}  // namespace Kelvane::Orvo
