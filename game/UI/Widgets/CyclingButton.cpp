/*
 * Steps through a list of pictures, one at each press, and tells the listeners the new index.
 * Initialize hooks Cycle to the button and draws the first picture. SetSpritesToCycle does not
 * draw, so the list has to be there before Initialize if that first picture is to appear.
 */
#include "game/UI/Widgets/CyclingButton.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"

namespace Kelvane::Orvo {

REFLECT(CyclingButton, button, spritesToCycle)

void CyclingButton::Initialize(int32_t initialIndex) {
    button->OnClick().Add({this, &CyclingButton::Cycle});
    selectionIndex = initialIndex;
    ShowSprite();
}

void CyclingButton::AddListener(IndexListener action) {
    if (std::ranges::find(onClickActions, action) == onClickActions.end()) onClickActions.push_back(std::move(action));
}
void CyclingButton::AddListener(engine::Callback<> action) { button->OnClick().Add(std::move(action)); }

void CyclingButton::RemoveOnClickListeners() {
    // This takes Cycle off the button too, so presses stop changing the picture until Initialize
    // hooks it up again.
    button->OnClick().Clear();
    onClickActions.clear();
}

void CyclingButton::Cycle() {
    // An empty list would also make the remainder below divide by zero.
    if (spritesToCycle.empty()) return;
    // With three pictures the index runs 0, 1, 2 and then 0 again.
    selectionIndex = (selectionIndex + 1) % static_cast<int32_t>(spritesToCycle.size());
    ShowSprite();
    for (const IndexListener& action : std::vector(onClickActions)) action(selectionIndex);  // a copy: they may come and go meanwhile
}

// On its icon, where it has one; else it is the button's own ground.
static engine::Image* PictureOf(const engine::SceneObject& button) {
    for (engine::Image* const image : button.GetAllBelow<engine::Image>(engine::Inactive::Include))
        if (image->Host().Name() == "Icon") return image;
    return button.Get<engine::Image>();
}

void CyclingButton::ShowSprite() {
    engine::Image* const image = PictureOf(button->Host());
    // An index outside the list leaves the present picture in place.
    if (image && selectionIndex >= 0 && static_cast<size_t>(selectionIndex) < spritesToCycle.size())
        image->SetPicture(spritesToCycle[static_cast<size_t>(selectionIndex)]);
}

}  // namespace Kelvane::Orvo
