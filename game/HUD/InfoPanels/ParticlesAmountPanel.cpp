/*
 * Lets the player set the particle step of a firework by slider or by buttons, and couple the
 * fireworks of one card so that they change together. SetParkEntityAsFireworkData has to come
 * first: without its entity Shown gives none and the controls do nothing. The slider, both step
 * buttons and the coupling button all end in SetStep, which checks the range, changes and saves
 * the fireworks, and then lets Refresh bring the widgets in line.
 */
#include "game/HUD/InfoPanels/ParticlesAmountPanel.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Park/Entities/FireworkEmitters.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ParticlesAmountPanel, panel, checkmark, particlesAmountText, minStep, maxStep, particleSlider)
REFLECT_OPERATIONS(ParticlesAmountPanel, UI_OnSliderPressed, UI_OnIncreasButtonPressed, UI_OnDecreaseButtonPressed,
                   UI_OnApplyAllButtonPressed)

static FireworkEmitters* EmittersOf(const ParkEntity& entity) {
    return entity.GetComponent() ? entity.GetComponent()->Fireworks() : nullptr;
}

bool ParticlesAmountPanel::SetParkEntityAsFireworkData(ParkEntity& entity) {
    const auto* const card = dynamic_cast<const PropFireworkData*>(entity.card.get());
    // An entity whose card is no firework card clears the earlier one, so the panel can't go on
    // changing a firework that is no longer selected.
    parkEntity = card ? &entity : nullptr;
    if (card && particleSlider) {
        particleSlider->SetWholeNumbers(true);
        // The range is set before Refresh sets the value, which must lie within the new card's
        // steps.
        particleSlider->SetRange(0, card->totalSteps);
        SetText(minStep, "0");
        SetText(maxStep, std::to_string(static_cast<int32_t>(card->totalSteps)));
    }
    Refresh();
    return card != nullptr;
}
void ParticlesAmountPanel::TogglePanel() {
    SetShown(panel, panel && !panel->IsActive());
    Refresh();
}
void ParticlesAmountPanel::DisablePanel() { SetShown(panel, false); }

FireworkEmitters* ParticlesAmountPanel::Shown() const { return parkEntity ? EmittersOf(*parkEntity) : nullptr; }
std::vector<FireworkEmitters*> ParticlesAmountPanel::AllOfCard() const {
    std::vector<FireworkEmitters*> found;
    if (parkEntity)
        for (const auto& entity : Park::Instance()->GetParkEntitiesById(parkEntity->card->identificationName))
            if (FireworkEmitters* const firework = EmittersOf(*entity)) found.push_back(firework);
    return found;
}

void ParticlesAmountPanel::Refresh() {
    const FireworkEmitters* const firework = Shown();
    // Set before the early return, so the checkmark also disappears when there is no firework.
    SetShown(checkmark, firework && firework->isInSync);
    if (!firework) return;
    SetText(particlesAmountText, std::to_string(firework->CurrentParticlesSpeedStep()));
    if (particleSlider) particleSlider->SetValue(static_cast<float>(firework->CurrentParticlesSpeedStep()));
}

void ParticlesAmountPanel::SetStep(int32_t step) {
    const auto* const card = parkEntity ? dynamic_cast<const PropFireworkData*>(parkEntity->card.get()) : nullptr;
    // Both ends count: with totalSteps 5 the steps 0 to 5 pass, while -1 and 6 are dropped. So the
    // buttons need no check of their own at the ends.
    if (!card || !Shown() || step < 0 || static_cast<float>(step) > card->totalSteps) return;
    // The flag of the shown firework decides for the whole group; the flags of the others are not
    // asked.
    for (FireworkEmitters* const firework : Shown()->isInSync ? AllOfCard() : std::vector{Shown()}) {
        // One that already has this step is neither set nor saved again.
        if (firework->CurrentParticlesSpeedStep() == step) continue;
        firework->SetCustomParticlesStep(step);
        firework->SaveCustomProp();
    }
    Refresh();
}
void ParticlesAmountPanel::UI_OnSliderPressed() { SetStep(static_cast<int32_t>(particleSlider->Value())); }
void ParticlesAmountPanel::UI_OnIncreasButtonPressed() {
    if (Shown()) SetStep(Shown()->CurrentParticlesSpeedStep() + 1);
}
void ParticlesAmountPanel::UI_OnDecreaseButtonPressed() {
    if (Shown()) SetStep(Shown()->CurrentParticlesSpeedStep() - 1);
}
void ParticlesAmountPanel::UI_OnApplyAllButtonPressed() {
    if (!Shown()) return;
    // Taken before the loop, since the loop changes the shown firework's flag too.
    const bool isInSync = !Shown()->isInSync;
    for (FireworkEmitters* const firework : AllOfCard()) firework->isInSync = isInSync;
    // Brings the others to the shown step: with 3 shown and another at 1, the other goes to 3.
    // When the coupling was just lifted, the shown one alone is looked at and skipped, and only
    // the checkmark changes.
    SetStep(Shown()->CurrentParticlesSpeedStep());
}

void ParticlesAmountPanel::SetColor(std::vector<engine::Color> colors) {
    if (FireworkEmitters* const firework = Shown()) {
        // Colours go to the shown firework alone, even when it is coupled with others.
        firework->SetCustomParticlesColors(std::move(colors));
        firework->SaveCustomProp();
    }
}

}  // namespace Kelvane::Orvo
