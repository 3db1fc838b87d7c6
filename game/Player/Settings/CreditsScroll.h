#pragma once
#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class ScrollView;
}

namespace Kelvane::Orvo {

// The names of all who made the game, on their slow way up. A finger holds and moves them; behind the last one they hide.
class CreditsScroll final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override;  // from the first name on
    void OnUpdate() override;

    engine::ScrollView* names = nullptr;
    float seconds = 60;  // for all
    bool isHeld = false;
};

}  // namespace Kelvane::Orvo
