/*
 * Declares the check for two-letter country codes, which expects capital letters.
 */
#pragma once
#include <string>
#include <string_view>

namespace Kelvane::Orvo::CountryCodeConverter {

bool IsIso2(std::string_view code);  // "FR"

}  // namespace Kelvane::Orvo::CountryCodeConverter
