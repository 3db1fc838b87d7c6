#pragma once

// All that floats above the open park: the icons of its entities, its land and its landmarks, and what guests think. It makes room for the
// screens whose row says so, and comes back once none of them is open.
namespace Kelvane::Orvo::ParkMarkers {

void Show();  // in a park that the player has entered
void Hide();
void Arrange();  // a screen has opened or closed

}  // namespace Kelvane::Orvo::ParkMarkers
