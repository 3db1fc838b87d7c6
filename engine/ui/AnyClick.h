#pragma once
#include "engine/core/Callback.h"

namespace engine {

// Heard when any button was clicked, after what it does. For a sound that all have.
CallbackList<>& OnAnyClick();

}  // namespace engine
