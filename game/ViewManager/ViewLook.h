#pragma once

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

// Places a screen whose template says nothing of its place: a dialog becomes a panel in the middle, any other view one at the lower edge,
// which leaves the rest of the screen to what lies below.
void ArrangeView(engine::SceneObject& view, bool isDialog);

}  // namespace Kelvane::Orvo
