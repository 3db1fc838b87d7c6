#pragma once
#include "game/HUD/InfoPanels/InfoPanel.h"

namespace Kelvane::Orvo {

class CyclingButton;

// The info panel of what neither earns money nor is a prop, such as a booth. Its buttons depend on the entity.
class EntityInfoPanel final : public InfoPanel {
public:
    REFLECTED;
    void SetParkEntity(ParkEntity& entity) override;
    void RefreshInfoPanel() override;

    // The button that leads through an entity's displays. Without any the button stays hidden.
    static void InitializeInfluenceTogglingButton(ParkEntity& entity, CyclingButton& button);

private:
    bool ShouldCreateColorCustomizeButton() const;

    engine::Button* colorCustomizeButton = nullptr;
    CyclingButton* influenceToggleButton = nullptr;
};

}  // namespace Kelvane::Orvo
