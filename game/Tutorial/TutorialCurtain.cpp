/*
 * Blocks the screen with four images laid around a rectangular opening. Dress makes the images
 * once and hides the host. Close shows it again as a full cover, and CloseAround builds on that by
 * tying the opening to an element. From then on OnLateUpdate compares the outline of that element
 * with the stored opening and has Cover lay the images anew only when it has changed.
 */
#include "game/Tutorial/TutorialCurtain.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/Tutorial/TutorialElements.h"

REFLECT(Kelvane::Orvo::TutorialCurtain)
REFLECT_BASE(Kelvane::Orvo::TutorialCurtain, engine::Widget)

namespace Kelvane::Orvo {

constexpr float DARKNESS = 0.5f;

void TutorialCurtain::Dress() {
    Widget::Dress();
    for (auto& side : sides) {
        // A side that exists is kept, so a second Dress adds no further images.
        if (side) continue;
        engine::SceneObject& part = engine::SceneObject::Create("side", &Host());
        if (!part.Rect()) part.Add<engine::RectTransform>();
        side = &part.Add<engine::Image>();
    }
    Open();
}

void TutorialCurtain::Open() { Host().SetActive(false); }
void TutorialCurtain::Close(bool isDark) {
    Host().SetActive(true);
    element = nullptr;
    // With an empty opening at 0, 0 on a screen that starts there, the second side alone covers
    // everything and the other three shrink to nothing.
    opening = {};
    for (engine::Image* const side : sides) side->SetColor({0, 0, 0, isDark ? DARKNESS : 0});
    Cover();
}
void TutorialCurtain::CloseAround(engine::RectTransform& shown, bool isDark) {
    Close(isDark);
    element = &shown;
    // Lays the opening at once; otherwise the full cover would stand until the next late update.
    OnLateUpdate();
}
void TutorialCurtain::OnLateUpdate() {
    if (!element || TutorialElements::GetOutline(*element) == opening) return;
    opening = TutorialElements::GetOutline(*element);
    Cover();
}

void TutorialCurtain::Cover() {
    const engine::Rect screen = Rect()->WorldRect();
    const float scale = Host().WorldScale().x > 0 ? Host().WorldScale().x : 1;
    const auto cover = [scale](engine::Image& part, float left, float bottom, float right, float top) {
        // An opening that juts out over the screen's edge would give a negative size, hence the
        // lower bound of 0. The edges are world units, but the size is multiplied by the host's
        // scale, so it is divided by it here.
        part.Rect()->SetSize({std::max(right - left, 0.f) / scale, std::max(top - bottom, 0.f) / scale});
        part.Host().SetPosition({(left + right) / 2, (bottom + top) / 2, 0});
    };
    const float right = screen.x + screen.width, top = screen.y + screen.height;
    // On a screen of 1000 x 600 with an opening of 100 x 50 at 400, 200, the left side covers x 0
    // to 400 and the right one 500 to 1000, both in full height. Between them one lies from y 0 to
    // 200 and one from 250 to 600, so that no two overlap and a dark curtain is evenly dark.
    cover(*sides[0], screen.x, screen.y, opening.x, top);
    cover(*sides[1], opening.x + opening.width, screen.y, right, top);
    cover(*sides[2], opening.x, screen.y, opening.x + opening.width, opening.y);
    cover(*sides[3], opening.x, opening.y + opening.height, opening.x + opening.width, top);
}

}  // namespace Kelvane::Orvo
