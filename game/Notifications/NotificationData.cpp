#include "game/Notifications/NotificationData.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {

NotificationData NotificationData::Of(std::string_view key, NotificationChannel channel, engine::DateTime time) {
    static constexpr const char* GAME_NAME = "Orvo";
    return {engine::ToText(engine::TextHash(key)), GAME_NAME, Localization::Instance()->GetLocalizedString(key), GAME_NAME, channel, time};
}

}  // namespace Kelvane::Orvo
