#pragma once
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class CorpForm;

// Changes what the player's corporation says of itself. With bad words in it, it can't be left before they are replaced.
class EditCorpView final : public CorpView {
public:
    REFLECTED;
    void UI_EditCorp();

private:
    void OnStarted() override;
    void OnBackButtonPressedCallBack() override;
    void CloseIfGone();
    void RefreshButton();

    CorpForm* corpForm = nullptr;
    engine::Button* saveButton = nullptr;
    bool mustReplaceTexts = false;
};

VIEW_ID(EditCorpView)

}  // namespace Kelvane::Orvo
