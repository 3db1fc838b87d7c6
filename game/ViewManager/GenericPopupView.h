#pragma once
#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

// A pop-up on its own, which no view manager knows. Its close button may come only after a while.
class GenericPopupView final : public engine::Component {
public:
    REFLECTED;
    void SetOnClickCallback(engine::Callback<> callback) { onClickCallback = std::move(callback); }
    void CloseView();

protected:
    void OnStarted() override;

private:
    engine::Button* closeButton = nullptr;
    bool useDelayBeforeCloseButtonAppears = false;
    float delayForCloseButtonVisibilityInSeconds = 2;
    engine::Callback<> onClickCallback;
};

}  // namespace Kelvane::Orvo
