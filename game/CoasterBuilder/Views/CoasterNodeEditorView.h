#pragma once
#include "game/CoasterBuilder/Views/CoasterNodeEditorViewTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class CoasterNodeWidgets;
class TrackEditor;

// Holds the handles of the selected node. It is open exactly while something is selected.
class CoasterNodeEditorView final : public BaseView {
public:
    REFLECTED;
    struct CoasterNodeEditorData {
        CoasterNodeEditorUpdateType updateType{};
        engine::Ref<TrackEditor> editor;  // to attach the widgets to
    };
    void UpdateView(const engine::Data& data) override;
    // They leave while a finger drags, and while a card is chosen.
    static void TurnOnNodeWidgets();
    static void TurnOffNodeWidgets();
    static const CoasterNodeWidgets* Widgets();  // none while nothing is selected or they are off

private:
    CoasterNodeWidgets* nodeWidgets = nullptr;
};

VIEW_ID(CoasterNodeEditorView)

}  // namespace Kelvane::Orvo
