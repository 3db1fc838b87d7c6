#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/render/Font.h"

namespace Kelvane::Orvo {

// What a service outside describes of a dialog, as JSON.
struct GameDialogParameters {
    REFLECTED;
    std::string message, title, cost;
    bool closeButtonEnabled = true;
    bool coinIconEnabled = false, ticketIconEnabled = false, heartIconEnabled = false;
    bool useRedButton = false;
    engine::TextAnchor alignment = engine::TextAnchor::MiddleCenter;
    std::string acceptButtonString;
    bool shouldDismissOnButtonClicked = true;
    int32_t viewId = -1;
};

}  // namespace Kelvane::Orvo
