/*
 * Holds one question to the engagement service and its answer. Parameters are gathered by name,
 * AsDictionary joins them with the decision point and the flavour into what is asked, and SetRaw
 * takes the answer in, both as text and as parsed members.
 */
#include "game/GameDatabase/Engagement.h"

#include <stdexcept>

#include "engine/core/Format.h"

namespace Kelvane::Orvo {

Params& Params::AddParam(std::string_view key, engine::Json value) {
    if (key.empty()) throw std::invalid_argument("Key can not be null.");
    _params[key] = std::move(value);
    return *this;
}

const engine::Json* Params::GetParam(std::string_view key) const {
    if (key.empty()) throw std::invalid_argument("Key can not be null.");
    return _params.if_contains(key);
}

Params& Params::AddParam(std::string_view key, engine::DateTime value) {
    static constexpr std::string_view EVENT_TIMESTAMP_FORMAT = "yyyy-MM-dd HH:mm:ss.fff";
    // The time is turned into text first, so this reaches another overload and does not call
    // itself.
    return AddParam(key, engine::ToText(value, EVENT_TIMESTAMP_FORMAT));
}

Engagement::Engagement(std::string point, Params p) : decisionPoint(std::move(point)), parameters(std::move(p)) {
    // The member is checked, not the argument, which has been moved from by now.
    if (decisionPoint.empty()) throw std::invalid_argument("decisionPoint cannot be null or empty");
}

engine::JsonMap Engagement::AsDictionary() const {
    return {{"decisionPoint", decisionPoint}, {"flavour", Flavour}, {"parameters", parameters.AsDictionary()}};
}

std::string Engagement::ToString() const {
    return engine::Format("[Engagement: DecisionPoint={0}, Flavour={1}, Raw={2}, StatusCode={3}, Error={4}, JSON={5}]", decisionPoint,
                          Flavour, response, StatusCode, Error, engine::WriteJson(JSON));
}

void Engagement::SetRaw(std::string text) {
    const auto answer = engine::ParseJson(text);
    // A list or a bare number is valid JSON but no object, so it leaves JSON empty and drops the
    // members of an earlier answer.
    JSON = answer && answer->is_object() ? answer->get_object() : engine::JsonMap();
    // Moved last, since the parsing above still needs the text.
    response = std::move(text);
}

}  // namespace Kelvane::Orvo
