/*
 * Builds the gate's model below its host, hands itself to the entrance on the first update that
 * finds a park, then stops updating. From then on it acts only when called, passing a highlight or
 * the lights' state to what stands below the host.
 */
#include "game/Park/ParkEntranceLocator.h"

#include "engine/models/BuiltModel.h"
#include "engine/models/Palette.h"
#include "engine/render/Lamp.h"
#include "engine/render/Renderer.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"

namespace Kelvane::Orvo {

REFLECT(ParkEntranceLocator, model)

void ParkEntranceLocator::OnCreated() {
    if (!model) return;
    engine::SceneObject& gate = model->Build(&Host());
    // Repainted by slot: 0 sea, 1 white, 2 sun. A name the palette lacks falls back to white.
    if (!SystemManager::IsPlayingWaterPark()) return;
    const char* const paints[] = {"sea", "white", "sun"};
    for (size_t slot = 0; slot < std::size(paints); ++slot)
        gate.Get<engine::BuiltModel>()->SetPaint(slot, engine::PaletteColor(paints[slot]).value_or(engine::Color::WHITE));
}

void ParkEntranceLocator::OnUpdate() {
    if (!Park::Instance()) return;
    Park::Instance()->GetParkEntrance().SetLocator(*this);
    SetEnabled(false);
}

void ParkEntranceLocator::SetHighlight(const engine::Color& color) {
    constexpr float STRONGEST = 0.65f;  // so much that its shape can still be seen
    // Only the alpha is scaled: 1.0 becomes 0.65, and a clear colour stays at 0.
    const engine::Color cover{color.r, color.g, color.b, color.a * STRONGEST};
    for (auto* const renderer : Host().GetAllBelow<engine::MeshRenderer>(engine::Inactive::Include)) renderer->SetHighlight(cover);
}
void ParkEntranceLocator::SetLightsOn(bool areOn) {
    for (auto* const lamp : Host().GetAllBelow<engine::Lamp>(engine::Inactive::Include)) lamp->SetEnabled(areOn);
}

}  // namespace Kelvane::Orvo
