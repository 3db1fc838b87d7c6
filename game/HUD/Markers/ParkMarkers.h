#pragma once

// All that floats above the open park: the icons of its entities, its land and its landmarks, and what guests think. Screens that cover the
// park hide it and bring it back.
namespace Kelvane::Orvo::ParkMarkers {

void Show();  // in a park that the player has entered
void Hide();

}  // namespace Kelvane::Orvo::ParkMarkers
