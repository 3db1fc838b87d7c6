#pragma once
#include "engine/records/Reflect.h"
#include "engine/ui/Selectable.h"

namespace engine {

class RectTransform;

enum class SliderDirection { LeftToRight, BottomToTop };

// Picks a value from a range by dragging.
class Slider : public Selectable, public IClickHandler, public IDragHandler {
    REFLECTED;

public:
    float Value() const { return value; }
    void SetValue(float v);  // limited to the range
    float MinValue() const { return minValue; }
    float MaxValue() const { return maxValue; }
    void SetRange(float min, float max);
    void SetWholeNumbers(bool on);
    float NormalizedValue() const;  // 0 to 1
    void SetNormalizedValue(float share) { SetValue(minValue + (maxValue - minValue) * share); }
    SliderDirection Direction() const { return direction; }
    // Heard only when the value really changed.
    CallbackList<float>& OnValueChanged() { return valueChanged; }
    // The part that grows with the value, and the one that moves along; either may be missing.
    void SetParts(RectTransform* fill, RectTransform* handle);
    RectTransform* FillRect() const { return fillRect.Get(); }

    void OnPointerClick(const PointerEvent&) override;
    bool TakesDrag(Vector2 movement) const override;
    void OnDrag(const PointerEvent&) override;
    bool Listen(const Callback<const Argument&>& listener) override;
    void Dress() override;

protected:
    void OnCreated() override;

private:
    void Follow(Vector2 point);
    void ShowValue();

    float minValue = 0, maxValue = 1, value = 0;
    bool wholeNumbers = false;
    SliderDirection direction = SliderDirection::LeftToRight;
    Ref<RectTransform> fillRect, handleRect;
    CallbackList<float> valueChanged;
};

}  // namespace engine
