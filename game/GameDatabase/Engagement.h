#pragma once
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/DateTime.h"
#include "engine/records/Json.h"

namespace Kelvane::Orvo {

// The parameters of an engagement, by name.
class Params {
public:
    // A later value takes the place of an earlier one. Throws std::invalid_argument for an empty name.
    Params& AddParam(std::string_view key, engine::Json value);
    template <std::convertible_to<std::string_view> Text>
    Params& AddParam(std::string_view key, const Text& value) {
        return AddParam(key, engine::Json(std::string_view(value)));
    }
    Params& AddParam(std::string_view key, const Params& value) { return AddParam(key, value._params); }
    Params& AddParam(std::string_view key, engine::DateTime value);
    // None when there is none. Throws like AddParam.
    const engine::Json* GetParam(std::string_view key) const;
    const engine::JsonMap& AsDictionary() const { return _params; }

private:
    engine::JsonMap _params;
};

// One question to the engagement service at a decision point of the game, and its answer.
class Engagement {
public:
    // Throws std::invalid_argument for an empty decision point.
    explicit Engagement(std::string decisionPoint, Params parameters = {});

    template <class Value>
    Engagement& AddParam(std::string_view key, const Value& value) {
        parameters.AddParam(key, value);
        return *this;
    }
    const std::string& DecisionPoint() const { return decisionPoint; }
    engine::JsonMap AsDictionary() const;  // what the service is asked
    std::string ToString() const;

    // The answer's text. JSON holds its members, none when it is no JSON object.
    const std::string& Raw() const { return response; }
    void SetRaw(std::string text);

    std::string Flavour = "engagement";
    int32_t StatusCode = 0;
    std::string Error;  // empty when there is none
    engine::JsonMap JSON;

private:
    std::string decisionPoint, response;
    Params parameters;
};

}  // namespace Kelvane::Orvo
