#pragma once
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CorpForm;

// Founds a corporation. The player is asked before what was filled in is thrown away.
class CreateCorpView final : public CorpView {
public:
    REFLECTED;
    void UI_CreateCorp();
    void UI_CloseView() override;

private:
    void OnStarted() override;
    void RefreshButton();
    void OnFounded();

    CorpForm* corpForm = nullptr;
    engine::Button* createButton = nullptr;
    engine::Label* corpCreationCost = nullptr;
};

VIEW_ID(CreateCorpView)

}  // namespace Kelvane::Orvo
