#pragma once
#include <string>

#include "game/HUD/MainHUDBubbleButton.h"

namespace Kelvane::Orvo {

// Opens a bubble with one sentence.
class MainHUDTextBubbleButton final : public MainHUDBubbleButton {
public:
    REFLECTED;
    void ShowBubbleView(bool fromUI) override;

private:
    std::string messageId;
};

}  // namespace Kelvane::Orvo
