#pragma once
#include "game/HUD/InfoPanels/InfoPanel.h"

namespace Kelvane::Orvo {

class CyclingButton;
class InfoPanelView;

// The info panel of what neither earns money nor is a prop, such as a booth. Its row of buttons depends on the entity.
class EntityInfoPanel final : public InfoPanel {
public:
    REFLECTED;
    void Initialize();  // for the entity that was set
    void RefreshInfoPanel() override;
    void RefreshDetailedStatsValues() override;
    void CloseInfoPanel() override;
    void UI_UpgradeButtonPressed() override;

    // The button that leads through an entity's displays. Without any the button stays hidden.
    static bool ShouldCreateCoverageToggleButton(const ParkEntity& entity);
    static void InitializeInfluenceTogglingButton(ParkEntity& entity, CyclingButton& button);

private:
    void SetLevelText() override;
    void SetHeaderText() override;
    void SetUpgradeButtonVisibility() override;
    void CreateButtons();
    void CreateStatPanelButton();
    bool ShouldCreateColorCustomizeButton() const;

    engine::Ref<InfoPanelView> view;
    engine::Label* connectionMessageText = nullptr;
    engine::Button *moveButton = nullptr, *colorCustomizeButton = nullptr, *statPanelButton = nullptr;
    CyclingButton* influenceToggleButton = nullptr;
};

}  // namespace Kelvane::Orvo
