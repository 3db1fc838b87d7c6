#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Data.h"
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// What a pop-up of the engagement service is.
enum class PopupTypeEnum : int32_t {
    GameDialog,              // its texts are localization keys
    PrelocalizedGameDialog,  // its texts are shown as they are
    DynamicPopups
};

// One pop-up that the engagement service asks for.
struct PopupRequest {
    REFLECTED;
    int32_t popupId = 0;              // a PopupTypeEnum, or a kind that this game does not know
    std::string popupValue;           // the JSON text of what it shows
    engine::Data popupRequestObject;  // read from that: a GameDialog, or DynamicPopupData
};

namespace PopupRequestUtils {
// None, with an error line, unless the request and what it shows can be read.
std::optional<PopupRequest> TryGetPopupRequestFromJson(std::string_view jsonString);
}  // namespace PopupRequestUtils

}  // namespace Kelvane::Orvo
