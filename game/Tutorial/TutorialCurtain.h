#pragma once
#include <array>

#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/ui/UiEvents.h"
#include "engine/ui/Widget.h"

namespace engine {
class Image;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

// Lies over the whole screen, clear or dark, and catches all touches but those in its opening, which follows an element. It makes its parts
// itself.
class TutorialCurtain final : public engine::Widget, public engine::IPressHandler {
public:
    REFLECTED;
    void Close(bool isDark);
    void CloseAround(engine::RectTransform& element, bool isDark);
    void Open();
    engine::Callback<> onTouched;  // beside the opening

    void Dress() override;
    void OnPointerDown(const engine::PointerEvent&) override { onTouched(); }

private:
    void OnLateUpdate() override;  // behind those who move the element
    void Cover();

    std::array<engine::Image*, 4> sides{};  // around the opening
    engine::Ref<engine::RectTransform> element;
    engine::Rect opening;
};

}  // namespace Kelvane::Orvo
