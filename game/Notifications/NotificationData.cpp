/*
 * Builds a note from a text key and carries its time through the record as local text, to the
 * second.
 */
#include "game/Notifications/NotificationData.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/core/TimeZone.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {

// `time` is not in this list: BeforeWrite turns it into date, and AfterRead gets it back.
REFLECT(NotificationData, id, key, title, description, channel, date)
REFLECT_NAME(NotificationData, channel, "channelId")

NotificationData NotificationData::Of(std::string_view key, NotificationChannel channel, engine::DateTime time) {
    // The id comes from the key alone, so the same key gives the same id.
    return {.id = engine::ToText(engine::TextHash(key)),
            .key = std::string(key),
            .title = "Orvo",
            .description = Localization::Instance()->GetLocalizedString(key),
            .channel = channel,
            .time = time};
}

static constexpr const char* DATE_IN_RECORD = "MM/dd/yyyy HH:mm:ss";
void NotificationData::AfterRead() {
    time = engine::TimeZone::Local().ToUniversal(engine::ParseDate(date, DATE_IN_RECORD).value_or(engine::DateTime()));
}
void NotificationData::BeforeWrite() { date = engine::ToText(engine::TimeZone::Local().ToLocal(time), DATE_IN_RECORD); }

}  // namespace Kelvane::Orvo
