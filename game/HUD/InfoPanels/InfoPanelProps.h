/*
 * Offers photo, path, colour and particle buttons for a prop, with the path state read from the
 * entity and not stored here.
 */
#pragma once
#include "engine/core/Task.h"
#include "game/HUD/InfoPanels/InfoPanel.h"

namespace Kelvane::Orvo {

class ParticlesAmountPanel;

// The info panel of props and the photo booth.
class InfoPanelProps final : public InfoPanel {
public:
    REFLECTED;
    void SetParkEntity(ParkEntity& entity) override;
    void RefreshInfoPanel() override;
    void CloseInfoPanel() override;
    void UI_OnPhotoBoothPressed();
    void UI_OnParticleButtonPressed();
    void UI_OnPathToggleButtonPressed();

private:
    // Runs after the message has been set, as it reads it.
    void SetButtonsVisibility();

    engine::Button *photoBoothButton = nullptr, *pathToggleButton = nullptr, *infoButton = nullptr, *colorButton = nullptr,
                   *particlesButton = nullptr, *particlesColorButton = nullptr;
    engine::SceneObject *pathOn = nullptr, *pathOff = nullptr;
    ParticlesAmountPanel* particlesAmountPanel = nullptr;
    // The delayed save, kept so that another press can stop it.
    engine::TaskHandle saving;
};

}  // namespace Kelvane::Orvo
