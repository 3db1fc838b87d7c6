#pragma once
#include <memory>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

class BasicUIBubble;

// A button of the park's screen that opens a bubble with what there is to know. The next touch anywhere closes it.
class MainHUDBubbleButton : public engine::Component {
public:
    REFLECTED;
    // Opens the bubble, or closes it when one is open or none may open now.
    virtual void ShowBubbleView(bool fromUI);
    void CloseBubble(bool fromUI);  // from outside the bubble: it is heard
    void UI_BubbleButtonPressed();

protected:
    BasicUIBubble* Bubble() const { return bubbleComponent.Get(); }  // the open one, or none

private:
    void OnDisabled() override { CloseBubble(false); }
    engine::Task<> Press(bool closes);  // at the end of the frame: its click and the touch that others see count once
    void Open();
    void ListenToTouches(bool on);
    void OnTouch(engine::Vector2) { UI_BubbleButtonPressed(); }
    void OnDrag(engine::Vector2, engine::Vector2) { UI_BubbleButtonPressed(); }

    std::shared_ptr<engine::Template> bubbleTemplate;
    engine::Ref<BasicUIBubble> bubbleComponent;
    engine::TaskHandle pendingPress;
};

}  // namespace Kelvane::Orvo
