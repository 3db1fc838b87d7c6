#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Tells the player that a name was refused, without repeating its words.
class ProfanityDialog final : public engine::Component {
public:
    REFLECTED;
    void DisplayRejectedTextPopup(const std::vector<std::string>& profaneWords) const;

private:
    std::string rejectedTextDialogTitle, rejectedTextDialogMessage, rejectedTextDialogOkText;  // localization keys
};

}  // namespace Kelvane::Orvo
