#pragma once
#include "engine/records/Reflect.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/Slider.h"

namespace engine {

// Shows and sets which part of something long is seen. Its handle's length is the share that is seen.
class Scrollbar : public Selectable, public IDragHandler {
    REFLECTED;

public:
    float Value() const { return value; }  // 0 at the left or the bottom, 1 at the other end
    void SetValue(float v);
    float Size() const { return size; }
    void SetSize(float share);
    SliderDirection Direction() const { return direction; }
    // Heard only when the value really changed.
    CallbackList<float>& OnValueChanged() { return valueChanged; }
    void SetHandle(RectTransform* handle);

    bool TakesDrag(Vector2 movement) const override;
    void OnBeginDrag(const PointerEvent&) override;
    void OnDrag(const PointerEvent&) override;
    bool Listen(const Callback<const Argument&>& listener) override;
    void Dress() override;

protected:
    void OnCreated() override;

private:
    float ShareAt(Vector2 point) const;
    void ShowValue();

    float value = 0, size = 0.2f, grip = 0;  // grip: where on the handle the finger holds it
    SliderDirection direction = SliderDirection::BottomToTop;
    Ref<RectTransform> handleRect;
    CallbackList<float> valueChanged;
};

}  // namespace engine
