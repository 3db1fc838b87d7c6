#pragma once
#include <cstdint>
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

class BasicUIBubble;
enum class ParkHubMarkers : int32_t;

// A button of the park's screen that opens a bubble with what there is to know. The next touch anywhere closes it.
class MainHUDBubbleButton : public engine::Component {
public:
    REFLECTED;
    // Opens the bubble, or closes it when one is open or none may open now.
    virtual void ShowBubbleView(bool fromUI);
    void CloseBubble(bool fromUI);
    void UI_BubbleButtonPressed();
    void RegisterInputEvents();  // any touch
    void UnregisterInputEvents();

protected:
    BasicUIBubble* Bubble() const { return bubbleComponent.Get(); }  // the open one, or none

private:
    engine::Task<> Press();  // its click and the touch that others see count once

    std::shared_ptr<engine::Template> bubbleTemplate;
    ParkHubMarkers parkHubMarkers{};  // the park that the bubble tells about, on the map between the parks
    engine::Ref<BasicUIBubble> bubbleComponent;
    engine::TaskHandle pendingPress;
};

}  // namespace Kelvane::Orvo
