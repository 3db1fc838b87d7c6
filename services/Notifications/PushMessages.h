#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"

namespace services {

// Messages from the game's operators to this device. They and the device's token may never come.
class PushMessages : public Installed<PushMessages> {
public:
    engine::CallbackList<const std::string&> tokenReceived, messageReceived;
};

}  // namespace services
