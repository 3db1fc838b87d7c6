#pragma once
// The small pieces that both JSON writers share.
#include <string>
#include <string_view>

namespace engine {

void AppendJsonText(std::string& json, std::string_view text);  // in quotes; bytes that are no UTF-8 are replaced
void AppendJsonNumber(std::string& json, float number);         // null for what is no number
void AppendJsonNumber(std::string& json, double number);

}  // namespace engine
