#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Canvas;
}

namespace Kelvane::Orvo {

class CardCeremony;
struct CeremonyRequest;

// The screen's place for a ceremony of cards: while it is open no other pop-up comes. The ceremony itself plays on a stage of the scene.
class CeremonyView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;

private:
    void OnBackButtonPressedCallBack() override {}  // a ceremony is seen to its end
    engine::Task<> Begin();
    engine::Task<> KeepInFront(engine::Ref<engine::Canvas> stage);
    // None when the scene has no stage or the ceremony no template: it is passed over.
    static CardCeremony* PutOnStage(const CeremonyRequest& request);
};

VIEW_ID(CeremonyView)

}  // namespace Kelvane::Orvo
