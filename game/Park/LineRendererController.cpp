/*
 * Each frame, lays every complete line between its bottom and top, centred on the middle because
 * the line's position is its centre.
 */
#include "game/Park/LineRendererController.h"

namespace Kelvane::Orvo {

REFLECT(LineRendererController, lines, bottoms, tops)

void LineRendererController::OnUpdate() {
    for (size_t i = 0; i < lines.size() && i < bottoms.size() && i < tops.size(); ++i) {
        if (!lines[i] || !bottoms[i] || !tops[i]) continue;
        const engine::Vector3 from = bottoms[i]->Position(), to = tops[i]->Position(), thickness = lines[i]->LocalScale();
        lines[i]->SetPosition((from + to) * 0.5f);
        lines[i]->LookAt(to);
        // Ends 3 units apart give a z scale of 3, while x and y keep the thickness.
        lines[i]->SetLocalScale({thickness.x, thickness.y, glm::distance(from, to)});
    }
}

}  // namespace Kelvane::Orvo
