#pragma once
#include <string_view>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class InputField;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class RowList;

// What this build is, how fast it runs, and all cheats to press. It refuses to open in a version for players, whatever asks for it.
class DebugPanel final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_CloseView() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void OnUpdate() override;                    // the frame's time
    void ShowCheats(std::string_view searched);  // in group or name; empty: all

    engine::Label *buildInfo = nullptr, *frameTime = nullptr;
    engine::InputField* search = nullptr;
    RowList* cheats = nullptr;  // of CategoryButton
};

VIEW_ID(DebugButtons)
VIEW_ID(DebugPanel)

}  // namespace Kelvane::Orvo
