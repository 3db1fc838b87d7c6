#pragma once
#include <string>
#include <string_view>

namespace Kelvane::Orvo::CountryCodeConverter {

// "FR" for "fra". Empty, with an error line, for a code that no country has.
std::string Iso3ToIso2(std::string_view iso3Code);
bool IsIso2(std::string_view code);  // "FR"

}  // namespace Kelvane::Orvo::CountryCodeConverter
