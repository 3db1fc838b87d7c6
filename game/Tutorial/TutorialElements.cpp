/*
 * Turns the addresses in lesson rows into scene objects and answers whether the player can see and
 * use them. Find tells the kinds of address apart by their first character and by '~', and FindAll
 * applies it to a list. IsInReach tests the middle of an element against what a ray hits there,
 * and both the search by name and IsPlayerAtLeisure rest on it. Nothing is stored but the answer
 * of IsPlayerAtLeisure, for one frame.
 */
#include "game/Tutorial/TutorialElements.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "engine/host/Host.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiEvents.h"
#include "game/Core/Maths/RectExtensions.h"
#include "game/HUD/HideableHUDElement.h"
#include "game/Tutorial/TutorialView.h"
#include "game/UI/Widgets/ShowTextOnButtonClick.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Looks through the whole scene. Once an object in reach is found the remaining ones are passed
// over; the first active one of that name is the fallback, so the result may be covered by another
// screen.
static engine::SceneObject* FindByName(std::string_view name) {
    engine::SceneObject *first = nullptr, *inReach = nullptr;
    engine::SceneWorld::Get().ForEach([&](engine::SceneObject& object) {
        if (inReach || object.Name() != name || !object.IsActiveInScene()) return;
        if (!first) first = &object;
        if (object.Rect() && TutorialElements::IsInReach(*object.Rect())) inReach = &object;
    });
    return inReach ? inReach : first;
}

engine::SceneObject* TutorialElements::Find(std::string_view address) {
    engine::SceneWorld& world = engine::SceneWorld::Get();
    if (address.starts_with('(') && address.ends_with(')')) return FindByName(address.substr(1, address.size() - 2));
    if (address.starts_with('/')) return world.FindObject(address);
    // Without a leading '/', only a '~' makes an address a path. A text such as ShopTab/Cards is
    // one tag, slash included.
    if (address.find('~') == address.npos) {
        const auto tagged = world.FindTagged(address);
        return tagged.empty() ? nullptr : tagged.front();
    }
    engine::SceneObject* found = nullptr;
    for (const std::string& part : engine::Split(address, "/")) {
        const size_t mark = part.find('~');
        const std::string name = part.substr(0, mark);
        // For row~2 the name is "row" and left is 2. A part without a mark, or with something
        // unreadable behind it, means the first child of that name.
        int left = mark == part.npos ? 1 : engine::ParseNumber<int>(part.substr(mark + 1)).value_or(1);
        if (!found) {
            found = world.FindObject("/" + name);
        } else {
            const auto& children = found->Children();
            // The count goes down only for children whose name fits, because && stops before it
            // otherwise. With row~2 the first row brings left to 1 and the second to 0, which ends
            // the search.
            const auto child = std::ranges::find_if(children, [&](const auto* each) { return each->Name() == name && --left == 0; });
            found = child == children.end() ? nullptr : *child;
        }
        if (!found) return nullptr;
    }
    return found;
}

std::vector<engine::RectTransform*> TutorialElements::FindAll(std::string_view addresses) {
    std::vector<engine::RectTransform*> found;
    if (addresses.empty()) return found;
    for (const std::string& address : engine::Split(addresses, ";")) {
        const engine::SceneObject* const object = Find(address);
        // Hidden objects count as missing. The empty entry keeps the results in step with the
        // addresses.
        found.push_back(object && object->IsActiveInScene() ? object->Rect() : nullptr);
    }
    return found;
}

engine::Rect TutorialElements::GetOutline(const engine::RectTransform& element) {
    const engine::Rect own = element.WorldRect();
    engine::Rect outline = own;
    // Only texts that overlap the element's own rectangle are merged. The test uses own and not
    // the growing outline, so one text can't pull in another that lies farther off.
    for (const auto* const text : element.Host().GetAllBelow<engine::Label>())
        if (const engine::Rect place = text->Rect()->WorldRect(); place.Overlaps(own)) outline = RectExtensions::Merge(outline, place);
    return outline;
}

bool TutorialElements::IsInReach(const engine::RectTransform& element) {
    const engine::Vector2 middle = element.WorldRect().Center(), screen = engine::Engine::Get().GetHost().ScreenSize();
    if (!engine::Rect{0, 0, screen.x, screen.y}.Contains(middle)) return false;
    const auto* const tutorial = ViewManager::Instance().GetActiveView<TutorialView>(View::TutorialView);
    for (const engine::SceneObject* const hit : engine::UiEvents::RayCast(middle)) {
        // The tutorial's own screen lies above what it points at, so its parts are passed over.
        // The first other hit decides.
        if (tutorial && hit->IsChildOf(tutorial->Host())) continue;
        // A hit on a child of the element counts, and so does one on a parent that contains it.
        return hit->IsChildOf(element.Host()) || element.Host().IsChildOf(*hit);
    }
    return true;  // it lets touches through
}
// Looks at the nearest button and HUD part at or above the element. Where there is none, that part
// of the test is passed, so a plain picture counts as on.
bool TutorialElements::IsOn(const engine::SceneObject& element) {
    const auto* const button = element.GetAbove<engine::Button>();
    const auto* const explained = button ? button->Host().Get<ShowTextOnButtonClick>() : nullptr;
    const auto* const part = element.GetAbove<HideableHUDElement>();
    return !(button && !button->IsInteractable()) && !(explained && explained->IsButtonOff()) && !(part && part->IsOff());
}
// Many lessons ask in one frame.
bool TutorialElements::IsPlayerAtLeisure() {
    static engine::PerRun<std::pair<int64_t, bool>> known;  // in which frame
    if (known->first == engine::Clock::FrameCount()) return known->second;
    // The answer is kept under the frame's number, so a screen that opens later in the same frame
    // is noticed only in the next one. Without a build button in the scene the answer is no.
    const engine::SceneObject* const build = Find("(buildMenuButton)");
    *known = {engine::Clock::FrameCount(), build && build->Rect() && IsInReach(*build->Rect())};
    return known->second;
}

}  // namespace Kelvane::Orvo
