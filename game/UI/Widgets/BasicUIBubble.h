#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class MainHUDBubbleButton;

// The base of the information bubbles of the park's screen. The button that makes one sets itself as its parent, initializes it and
// presses it, which opens it.
class BasicUIBubble : public engine::Component {
public:
    REFLECTED;
    virtual void Initialize() {}
    void BubblePressed();  // opens it, or closes it
    void UI_BubblePressed() { BubblePressed(); }

    engine::Ref<MainHUDBubbleButton> parentHUDButton;

protected:
    float updateTimeDelta = 0;  // seconds between two updates of what it shows
    bool isOpen = false;
};

}  // namespace Kelvane::Orvo
