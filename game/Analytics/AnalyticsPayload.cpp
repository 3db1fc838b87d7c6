/*
 * Gives a payload value as text, trying text and flag before the numbers so that a flag reads True
 * or False.
 */
#include "game/Analytics/AnalyticsPayload.h"

#include "engine/core/Numbers.h"

std::string Kelvane::Orvo::AnalyticsPayloadValue::ToText() const {
    if (const auto* text = std::get_if<std::string>(&value)) return *text;
    if (const auto* flag = std::get_if<bool>(&value)) return *flag ? "True" : "False";
    return std::visit(
        [](const auto& v) -> std::string {
            // A type that engine::ToText can't take gives an empty text.
            if constexpr (requires { engine::ToText(v); })
                return engine::ToText(v);
            else
                return {};
        },
        value);
}
