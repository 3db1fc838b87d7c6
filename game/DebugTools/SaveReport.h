#pragma once
#include <string>
#include <string_view>

// The player's saves as one text, for a report of a problem, and back again on the device of whoever looks into it.
namespace Kelvane::Orvo::SaveReport {

std::string Write();
// The saves of the report take the place of all that are here; the game has to start anew. Answers why not, with nothing changed,
// or an empty text.
std::string Restore(std::string_view report);

}  // namespace Kelvane::Orvo::SaveReport
