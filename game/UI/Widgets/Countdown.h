#pragma once
#include <optional>
#include <string_view>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// A text that shows how long it is until a moment of game time:
//
//     countdown->onOver.Add({this, &SeasonalEventAd::Refresh});
//     countdown->CountTo(mayWatchAgain);
class Countdown final : public engine::Component {
public:
    REFLECTED;
    void CountTo(engine::DateTime end);
    void ShowText(std::string_view instead);  // and counts no longer
    engine::CallbackList<> onOver;            // once for each moment, in a later frame, also for one that has passed before

private:
    void OnUpdate() override;

    engine::Label* text = nullptr;  // none: the one on the same object
    float warningHours = 0;         // the last ones, in which it is red
    std::optional<engine::DateTime> end;
    std::optional<engine::Color> calmColor;                // of the text before the warning
    engine::TimeSpan shown = engine::TimeSpan::MAX_VALUE;  // in whole seconds: the text changes only with them
};

}  // namespace Kelvane::Orvo
