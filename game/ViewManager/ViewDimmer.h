#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Task.h"

namespace engine {
class Image;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

// The dark picture over all that lies below a dialog. It holds touches back until it has nearly faded.
class ViewDimmer final : public engine::Object {
public:
    explicit ViewDimmer(engine::SceneObject& canvas);

    void SetState(bool on, bool atOnce);
    void Hide();
    bool IsShown() const;
    bool IsFading() const { return fade.IsRunning(); }
    // Lies directly below this object from now on, also when that one's canvas sorts itself.
    void PutBelow(engine::SceneObject& covering);

    float targetAlpha = 0.5f;

private:
    engine::Task<> FadeTo(float alpha);
    void HideWhenClear();

    engine::Ref<engine::Image> image;
    engine::TaskHandle fade;
};

}  // namespace Kelvane::Orvo
