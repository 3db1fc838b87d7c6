/*
 * Declares a component that holds one image and forwards fill and colour to it, keeping no value
 * of its own.
 */
#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Kelvane::Orvo {

// A bar that fills.
class ProgressBar final : public engine::Component {
public:
    REFLECTED;
    void SetProgressBarFill(float percentage);  // 0 to 1
    void SetProgressBarColor(const engine::Color& color);

private:
    engine::Image* progressBarFill = nullptr;
};

}  // namespace Kelvane::Orvo
