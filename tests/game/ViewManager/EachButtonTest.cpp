// Touches each button of each screen once, one of each kind in lists, and names those without an effect:
//
//     EACH_BUTTON=1 build/play/orvo_tests --gtest_filter=EachButtonTest.*      with SCREENS="Corp|Shop" only some
//
// Without EACH_BUTTON it touches those of the general dialogs.
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <set>

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/render/Camera.h"
#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ViewManager/ScreenTour.h"

namespace Kelvane::Orvo {
namespace {

class EachButtonTest : public ScreenTour {
protected:
    // All that the player may notice: by the element's place in the tree.
    using State = std::map<std::string, std::string>;
    // Writes down the look of an element and of those below it, under a path of child indices:
    // "7/0/3" is the fourth child of the first child of view 7. An inactive element is left out
    // with its whole branch, so hiding it makes its entries disappear.
    static void Note(const engine::SceneObject& object, const std::string& place, State& state) {
        if (!object.IsActive()) return;
        std::string look;
        if (const auto* const rect = object.Rect()) {
            // Sides are measured in steps of three units, so that small shifts rarely count: 300
            // and 301 both give 100, while 303 gives 101.
            const engine::Rect box = rect->WorldRect();
            for (const float side : {box.x, box.y, box.width, box.height})
                look += std::to_string(static_cast<int>(std::round(side / 3))) + " ";
        }
        if (const auto* const label = object.Get<engine::Label>()) look += label->GetText() + engine::ToText(label->GetColor());
        if (const auto* const image = object.Get<engine::Image>())
            look += engine::ToText(image->GetColor()) + std::to_string(image->FillAmount()) +
                    (image->GetPicture() ? image->GetPicture()->Path() : "");
        state[place] = look;
        const auto children = object.Children();
        for (size_t i = 0; i < children.size(); ++i) Note(*children[i], place + "/" + std::to_string(i), state);
    }
    State Notice() {
        State state;
        std::string open;
        for (const int32_t id : ViewManager::Instance().GetActiveViews()) {
            open += ViewName(id) + " ";
            if (const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(id)) Note(view->Host(), std::to_string(id), state);
        }
        state["open"] = open;
        // A button may act outside the screens, by copying a text or opening an address. Of the
        // addresses, the number is enough.
        state["outside"] = Host().clipboard + std::to_string(Host().openedAddresses.size());
        if (const auto* const camera = CameraUtils::MainCamera()) {
            // Rounded to whole units, so that a slight drift of the camera is not taken for an
            // effect.
            const engine::Vector3 place = glm::round(camera->Host().Position());
            state["camera"] = engine::Format("{0} {1} {2}", place.x, place.y, place.z);
        }
        return state;
    }
    // What moves by itself does not count.
    static bool Differs(const State& earlier, const State& before, const State& after) {
        const auto at = [](const State& state, const std::string& place) {
            const auto found = state.find(place);
            return found == state.end() ? std::string("none") : found->second;
        };
        // An element counts if it was the same in the first two states and differs in the third.
        // Both maps are searched, since one that vanished is found just in before and a new one
        // just in after; the missing side reads "none".
        for (const State* const state : {&before, &after})
            for (const auto& [place, look] : *state)
                if (at(earlier, place) == at(before, place) && at(before, place) != at(after, place)) return true;
        return false;
    }

    // Joins the names from below the view down to the button, such as "panel/nextButton/". Names
    // are used and not indices, so rows of a list with the same names are one kind and are touched
    // once.
    static std::string KindOf(const engine::SceneObject& button, const engine::SceneObject& view) {
        std::string name;
        for (const engine::SceneObject* o = &button; o && o != &view; o = o->Parent()) name = o->Name() + "/" + name;
        return name;
    }
    // The next one that a finger reaches.
    const engine::SceneObject* FindNew(const engine::SceneObject& view) {
        const auto buttons = view.GetAllBelow<engine::Button>();
        for (auto one = buttons.rbegin(); one != buttons.rend(); ++one) {  // the first of several tabs is open already
            const engine::Button* const button = *one;
            const engine::Vector2 middle = button->Rect()->WorldRect().Center();
            const auto hits = engine::Canvas::HitsAt(middle);
            // What lies in front at the middle must belong to this button. If something else
            // covers it, the button is passed over for now.
            if (!button->IsInteractable() || hits.empty() || hits.front().rect->Host().GetAbove<engine::Selectable>() != button) continue;
            // The kind is entered last, after the other checks have passed. A button that is
            // covered or off the screen is therefore not used up and can still be found in a later
            // round.
            if (middle.x > 0 && middle.y > 0 && middle.x < screen.x && middle.y < screen.y &&
                touched.insert(KindOf(button->Host(), view)).second)
                return &button->Host();
        }
        return nullptr;
    }
    // Opens the page anew for each button, touches one of a kind not yet touched, compares what
    // can be noticed and returns to the place. It ends when FindNew has nothing left, and after 40
    // rounds at the latest.
    void TouchAllOf(const Page& page, Place place) {
        SCOPED_TRACE(page.name);
        touched.clear();
        bool hasOpenTab = false;
        for (int round = 0; round < 40; ++round) {
            page.open();
            Pass(page.secondsToRest);
            const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(page.view);
            // The view may drop the button at any time, so it is held by a reference that is
            // tested again after each wait.
            const engine::Ref<const engine::SceneObject> button = view ? FindNew(view->Host()) : nullptr;
            if (!button) break;
            const std::string name = KindOf(*button, view->Host());
            SCOPED_TRACE(name);
            // Told before the touch, so that the last line names the button if the program ends
            // there.
            if (std::getenv("TELL")) std::fprintf(stderr, "%s %s\n", page.name.c_str(), name.c_str());
            const State earlier = Notice();
            // Half a second without a touch shows what moves by itself, which Differs then leaves
            // out.
            Pass(0.5);
            const State before = Notice();
            if (!button) continue;  // it has gone by itself
            Host().Tap(button->Rect()->WorldRect().Center());
            while (Host().HasScript()) Frames();
            Pass(1);
            const bool isTab = button && button->Get<CategoryButton>();
            const bool showsInPark =
                std::ranges::any_of(SHOWN_IN_PARK, [&](std::string_view part) { return name.find(part) != name.npos; });
            // One tab without an effect is excused, as it may be the open one. The exchange comes
            // last and runs just for a tab that did nothing, so a working tab does not use up the
            // excuse and a second idle one is blamed.
            if (!showsInPark && !Differs(earlier, before, Notice()) && !(isTab && !std::exchange(hasOpenTab, true)))  // one is open already
                Blame(page.name, name, "does nothing", "touch");
            ComeBack(place);
        }
        ComeBack(place);
    }
    // Wherever the button has led.
    void ComeBack(Place place) {
        // On the way between park and hub neither holds, so this waits until the journey has
        // ended.
        const auto isAtRest = [] { return Park::IsCurrentlyInPark() || IsInHub(); };
        if (!PassUntil(isAtRest, 60)) return ADD_FAILURE() << "stuck on the way", void();
        // Screens are closed before the move and again after it, since the move may open some of
        // its own.
        CloseAll();
        if (place == Place::Park && !Park::IsCurrentlyInPark()) OpenFromHub();
        // A scenario is entered again if none is being played, and the map each time. The park
        // needs nothing here, as the line above has reopened it.
        if (place == Place::Scenario ? !SystemManager::IsPlayingScenario() : place == Place::Map) GoTo(place);
        CloseAll();
        JoinCorporation();
    }
    // What they do is seen in the park alone, or needs a surface to draw on, or a lesson.
    static constexpr std::string_view SHOWN_IN_PARK[]{"changeCollidingEntityDisplay", "rotateButton", "visibilityButton", "photoButton",
                                                      "panel/nextButton"};
    // The kinds touched on the current page. It is cleared for the next one, where the same names
    // are touched again.
    std::set<std::string> touched;
};

TEST_F(EachButtonTest, DoesSomething) {
    const bool isWhole = std::getenv("EACH_BUTTON") != nullptr;
    OpenRichPark();
    for (const Place place : {Place::Park, Place::Scenario, Place::Map}) {
        // The park comes first, so leaving the loop here skips the other two places in a short
        // run.
        if (place != Place::Park && !isWhole) break;
        GoTo(place);
        for (const Page& page : PagesOf(place))
            if (IsAsked("SCREENS", page.name, isWhole ? "" : "Dialog|Loading|Message|Help|Empty|Confirm|Ceremony|Choose"))
                TouchAllOf(page, place);
    }
    Tell();
}

}  // namespace
}  // namespace Kelvane::Orvo
