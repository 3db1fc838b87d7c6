#pragma once

namespace Kelvane::Orvo {

// When the player enters the main park: if the name or description of their corporation has a bad word in it, and they may change it, they
// are asked to.
void CheckCorporationName();

}  // namespace Kelvane::Orvo
