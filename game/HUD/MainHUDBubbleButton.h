#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// A button of the park's screen that opens a bubble with what there is to know.
class MainHUDBubbleButton : public engine::Component {
public:
    REFLECTED;
    // Opens the bubble, or closes it when one is open or none may open now.
    virtual void ShowBubbleView(bool fromUI);
};

}  // namespace Kelvane::Orvo
