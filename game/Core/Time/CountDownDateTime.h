#pragma once
#include <string>

#include "engine/core/DateTime.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

// Keeps a text telling how long it is until a date, zero once that has passed.
class CountDownDateTime final : public engine::Component {
    REFLECTED;

public:
    engine::DateTime dateTimeEnd;  // by the game clock

private:
    void OnUpdate() override;

    engine::Ref<engine::Text> textCountDown;
    std::string localizationKey;  // of a text with one place
};

}  // namespace Kelvane::Orvo
