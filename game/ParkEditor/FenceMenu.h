#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class BadgeCounter;
class TerraformFenceButton;

// The bubble above a terraform tool with the types to paint. New fences are counted on its badge and announced once; opening it notes them.
class FenceMenu final : public engine::Component {
public:
    REFLECTED;
    bool IsFenceMenuOpened() const { return isFenceMenuOpened; }
    void OpenFenceMenu();
    void CloseFenceMenu();
    void ToggleFenceMenuVisibility();
    void UI_FenceArrowButtonPressed() { ToggleFenceMenuVisibility(); }
    void SetMenuButtonVisibility(bool visible);
    void RefreshFenceRedBadge();
    // The type to paint with; its button stands out. Answers its picture, or none.
    std::shared_ptr<engine::Picture> Choose(int32_t fenceButtonID);
    void SetOnPressed(const engine::Callback<TerraformFenceButton&>& callback);  // a type

private:
    void OnCreated() override;
    void OnStarted() override;
    void UpdateFenceLock();
    std::vector<TerraformFenceButton*> FindButtons() const;

    engine::SceneObject* bubble = nullptr;
    BadgeCounter* fenceRedBadge = nullptr;
    engine::Button* fenceMenuArrowButton = nullptr;
    engine::Image* fenceMenuArrowImage = nullptr;
    bool isFenceMenuOpened = false;
};

}  // namespace Kelvane::Orvo
