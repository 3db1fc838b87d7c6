/*
 * Gives a firework three particle emitters and keeps their colours and pace as the player chose
 * them. Initialize starts with the colours of the card, then lays the choice in the entity's
 * FireworkBrick over them. The setters change the current values and call Apply, which hands them
 * to the particle systems. SaveCustomProp copies them back into the brick, so until then a change
 * lives only in this component. Initialize has to come first, as it fills the lists that the
 * others work on.
 */
#include "game/Park/Entities/FireworkEmitters.h"

#include <algorithm>

#include "engine/particles/ParticleSystem.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Park/Bricks/FireworkBrick.h"
#include "game/Park/Entities/CustomPropSaveData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"

REFLECT(Kelvane::Orvo::FireworkEmitters)

namespace Kelvane::Orvo {
namespace {

constexpr size_t EMITTERS = 3;
constexpr float SECONDS_BETWEEN_SHELLS_AT_STEP_1 = 4;

// Null if the object has no entity or if the entity's card is not a firework, so callers can use
// it as the test for both.
const PropFireworkData* CardOf(const engine::SceneObject& host) {
    const auto* const looks = host.Get<ParkEntityComponent>();
    const ParkEntity* const entity = looks ? looks->GetParkEntity() : nullptr;
    return entity ? dynamic_cast<const PropFireworkData*>(entity->card.get()) : nullptr;
}
// Checks nothing: the host must have a ParkEntityComponent with an entity, which a card from
// CardOf proves.
ParkEntity& EntityOf(const engine::SceneObject& host) { return *host.Get<ParkEntityComponent>()->GetParkEntity(); }

// Older games kept it in a file of its own, by the number of the entity.
void ReadOldRecord(const ParkEntity& entity, FireworkBrick& choice) {
    const auto record = CustomPropSaveData::LoadSaveData();
    if (!record) return;
    const auto old = std::ranges::find(record->fireworkDataList, std::to_string(entity.UniqueId()), &PropFireworkData::id);
    if (old == record->fireworkDataList.end()) return;
    choice.speedStep = old->saveStep;
    choice.colors = old->saveColors;
}

}  // namespace

void FireworkEmitters::Initialize() {
    const PropFireworkData* const card = CardOf(Host());
    const auto original = engine::Assets::Load<engine::Template>("Effects/Firework");
    // Comes before the old emitters are destroyed, so a failed call leaves the firework as it was.
    if (!card || !original) return;
    // Calling Initialize again replaces the emitters instead of adding three more. Some may be
    // gone already, hence the check.
    for (const auto& before : std::exchange(customParticlesEmitters, {}))
        if (before) before->Host().Destroy();
    const std::string* const codes[EMITTERS] = {&card->red, &card->green, &card->blue};
    customParticlesDefaultsColors.clear();
    for (size_t i = 0; i < EMITTERS; ++i) {
        engine::SceneObject& emitter = original->Instantiate(&Host().Get<ParkEntityComponent>()->GetVisualComponentsParent());
        // They stand in a row at x -6, 0 and 6.
        emitter.SetLocalPosition({static_cast<float>(i) * 6 - 6, 6, 0});
        customParticlesEmitters.emplace_back(emitter.Get<engine::ParticleSystem>());
        customParticlesDefaultsColors.push_back(BaseCardData::GetColorFromCode(*codes[i]));
    }
    customParticlesColors = customParticlesDefaultsColors;
    if (auto* const choice = EntityOf(Host()).GetBrick<FireworkBrick>()) {
        // No colours means that the brick holds no choice yet. The old record is copied into the
        // brick itself; if there is none, the brick keeps its own step.
        if (choice->colors.empty()) ReadOldRecord(EntityOf(Host()), *choice);
        currentParticlesSpeedStep = choice->speedStep;
        // With fewer than three saved colours the remaining emitters keep those of the card, and
        // surplus ones are ignored.
        for (size_t i = 0; i < std::min(EMITTERS, choice->colors.size()); ++i) customParticlesColors[i] = choice->colors[i];
    }
    Apply();
}

// The fastest sends up a shell in each step of its card.
void FireworkEmitters::Apply() {
    const PropFireworkData* const card = CardOf(Host());
    for (size_t i = 0; i < customParticlesEmitters.size(); ++i) {
        engine::ParticleSystem* const emitter = customParticlesEmitters[i].Get();
        if (!emitter || !card) continue;
        emitter->SetColors({customParticlesColors[i]});
        // With an emitStep of 0.5 and 5 totalSteps, step 1 waits 2 seconds between shells. Step 5
        // would come to 0, which is raised to one emitStep, 0.5 seconds.
        const float pause = std::max(card->emitStep, card->emitStep * (card->totalSteps - static_cast<float>(currentParticlesSpeedStep)));
        // The rate is shells a second, so a card without an emitStep needs the fixed pause to
        // avoid dividing by 0.
        emitter->SetRate(1 / (pause > 0 ? pause : SECONDS_BETWEEN_SHELLS_AT_STEP_1));
        currentParticlesSpeedStep < 1 ? emitter->Stop() : emitter->Play();
    }
}

void FireworkEmitters::SetCustomParticlesStep(int32_t step) {
    const PropFireworkData* const card = CardOf(Host());
    // Steps outside 0 to totalSteps are ignored rather than clamped, and the current step again
    // changes nothing.
    if (!card || step < 0 || static_cast<float>(step) > card->totalSteps || step == currentParticlesSpeedStep) return;
    currentParticlesSpeedStep = step;
    Apply();
}
void FireworkEmitters::SetCustomParticlesColors(std::vector<engine::Color> colors) {
    colors.resize(std::min(colors.size(), customParticlesDefaultsColors.size()));
    // The defaults are taken from the first missing place on: if one colour is given, those of the
    // second and third emitter follow it. The list thus stays as long as the defaults, which Apply
    // relies on when it indexes the colours by emitter.
    colors.insert(colors.end(), customParticlesDefaultsColors.begin() + static_cast<std::ptrdiff_t>(colors.size()),
                  customParticlesDefaultsColors.end());
    customParticlesColors = std::move(colors);
    Apply();
}
void FireworkEmitters::SetCustomParticlesColors(const engine::Color& color, size_t particlesIndex) {
    if (particlesIndex >= customParticlesColors.size()) return;
    customParticlesColors[particlesIndex] = color;
    Apply();
}

void FireworkEmitters::SaveCustomProp() const {
    auto* const choice = EntityOf(Host()).GetBrick<FireworkBrick>();
    if (!choice) return;
    choice->speedStep = currentParticlesSpeedStep;
    choice->colors = customParticlesColors;
    // The brick is filled in even when there is no park to ask for a save.
    if (Park* const park = Park::Instance()) park->RequestSave();
}

}  // namespace Kelvane::Orvo
