#pragma once
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {
class RectTransform;
class SceneObject;
}  // namespace engine

// Finds the parts of the screen that lessons speak of. Their rows name them by addresses:
//
//     (buildMenuButton)        the first one of that name that is shown, rather one in reach than one below another screen
//     ShopTab/Cards            what has that tag: rows of lists
//     /ViewCanvas/Views/Main   a path from a root object
//     ViewCanvas/Views/row~2   the same, and there the second one of that name
namespace Kelvane::Orvo::TutorialElements {

engine::SceneObject* Find(std::string_view address);                      // or none
std::vector<engine::RectTransform*> FindAll(std::string_view addresses);  // ';' between them; none in the place of a missing one

// With the texts that hang on it, such as its name and a badge: where a ring goes round.
engine::Rect GetOutline(const engine::RectTransform& element);
// Whether a finger would reach it: it is on the screen and nothing of another screen lies over its middle.
bool IsInReach(const engine::RectTransform& element);
// No button that is off, and would only say why.
bool IsOn(const engine::SceneObject& element);
// The HUD lies open: no screen covers it, and nothing is in the player's hand.
bool IsPlayerAtLeisure();

}  // namespace Kelvane::Orvo::TutorialElements
