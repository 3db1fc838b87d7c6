#pragma once
#include "game/Corporations/Corporation.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// The player has applied to a corporation and waits for its answer.
class CorpApplicationPendingView final : public CorpView {
public:
    REFLECTED;
    static void Show(const GroupApplicationData& application);
    void UpdateView(const engine::Data& data) override;
    void UI_CancelRequest();

private:
    void Describe(const CorporationPointer& corporation);

    engine::SceneObject* panelContent = nullptr;    // once it is known which corporation it is
    engine::Label* txtProcessingRequest = nullptr;  // its name, and how many hours are left
    engine::Button* cancelButton = nullptr;
    GroupApplicationData application;
};

VIEW_ID(CorpApplicationPendingView)

}  // namespace Kelvane::Orvo
