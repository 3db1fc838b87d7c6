#pragma once
#include "game/Core/Events/IEventObserver.h"
#include "game/HUD/InfoPanelViewTypes.h"
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class EntityInfoPanel;
class InfoPanel;
class InfoPanelCollectableEntities;
class InfoPanelParkEntrance;
class InfoPanelProps;
class ParkEntity;

// Tells about what was selected in the park, in the panel that fits it, and closes as soon as the player turns to something else.
class InfoPanelView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    struct InfoPanelViewCommandStruct {
        InfoPanelViewCommand command{};
        engine::Ref<ParkEntity> parkEntity;
        bool showLocatorArrows = false;  // they lead on to the next one of its kind
    };

    static void Open(ParkEntity& parkEntity, bool showLocatorArrows = false);
    static void OpenForParkEntrance();
    static void RefreshIfOpen();
    static void CloseIfOpen();

    void RefreshInfoPanel();
    void Remove();  // a price that was changed counts

    // The player goes on to the editor, the colours or a mini-game.
    void UI_MoveButtonPressed();
    void UI_ColorSelectionButton();
    void UI_MiniGameButton();
    void UI_LocatorArrowPressed(bool isNext);

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // an InfoPanelViewCommandStruct
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnBackButtonPressedCallBack() override;
    void ShowEntity(ParkEntity* entity, bool showLocatorArrows);
    void Show(InfoPanel* panel, bool showLocatorArrows);
    InfoPanel* PanelFor(const ParkEntity& entity) const;  // none for a card that has nothing to tell

    EntityInfoPanel* infoPanel = nullptr;
    InfoPanelCollectableEntities* infoPanelLarge = nullptr;
    InfoPanelParkEntrance* infoPanelParkEntrance = nullptr;
    InfoPanelProps* infoPanelProps = nullptr;
    engine::SceneObject* locatorArrows = nullptr;

    engine::Ref<InfoPanel> currentActiveInfoPanel;
};

}  // namespace Kelvane::Orvo
