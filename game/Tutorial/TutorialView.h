#pragma once
#include "engine/scene/SceneObject.h"
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

struct BaseCardData;

// Shows the steps of a tutorial sequence.
class TutorialView final : public BaseView {
public:
    REFLECTED;
    static std::shared_ptr<BaseCardData>& currentCardData();  // the card that the tutorial is about, or none
    bool IsHudActive() const { return hud && hud->IsActiveInScene(); }

private:
    engine::SceneObject* hud = nullptr;
};

}  // namespace Kelvane::Orvo
