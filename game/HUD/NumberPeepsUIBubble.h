#pragma once
#include "game/UI/Widgets/BasicUIBubble.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// How many of the guests are kids, teens and adults.
class NumberPeepsUIBubble final : public BasicUIBubble {
public:
    REFLECTED;

protected:
    void OnUpdate() override;  // once a second

private:
    engine::Label *kidsAmountValue = nullptr, *teensAmountValue = nullptr, *adultsAmountValue = nullptr;
    float untilUpdate = 0;
};

}  // namespace Kelvane::Orvo
