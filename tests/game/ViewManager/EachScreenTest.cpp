// Opens each screen that the game has, on each kind of device and in three languages, and names what falls short:
//
//     EACH_SCREEN=1 build/play/orvo_tests --gtest_filter=EachScreenTest.*      with PICTURES=1 also as pictures, best of one device at once
//
// SCREENS="Corp|Shop" chooses some by their names, DEVICES and LANGUAGES too. Without EACH_SCREEN it looks at a phone in German.
// EACH_BUTTON=1 touches all buttons of all screens.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <regex>
#include <set>

#include "engine/records/Enum.h"
#include "engine/render/Camera.h"
#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/CardCeremony.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/DebugTools/FakeIPhoneX.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Loading/SplashView.h"
#include "game/Loading/WifiWarningView.h"
#include "game/MiniGames/Event/MiniGameEventLeaderboardView.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Park/BigParkPreviewView.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Scenario/ScenarioRewardRecapView.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/Social/Views/FriendsHUDView.h"
#include "game/Tutorial/TutorialView.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ViewManager/ScreenFaults.h"
#include "tests/game/ViewManager/ScreenTour.h"

namespace Kelvane::Orvo {
namespace {

struct Device {
    const char* name;
    engine::Vector2 screen;
    bool hasNotch = false;
};
constexpr Device DEVICES[]{
    {"Phone", {1280, 720}}, {"Tablet", {1024, 768}}, {"Long", {2340, 1080}, true}, {"Window", {1920, 1080}}, {"SmallWindow", {1000, 600}}};

bool IsAsked(const char* variable, const std::string& name) {
    const char* const asked = std::getenv(variable);
    return !asked || std::regex_search(name, std::regex(asked));
}

class EachScreenTest : public ScreenTour {
protected:
    void Use(const Device& device) {
        if (Host().ScreenSize() != device.screen) Host().Resize(device.screen);
        screen = device.screen;
        if (!device.hasNotch && notch) {
            notch->Destroy();
            Frames(1);
        }
        if (device.hasNotch && !notch) {
            notch = &engine::SceneObject::Create("Notch");
            notch->Add<FakeIPhoneX>();
        }
        UILayoutUtils::SetOrientation(ScreenOrientation::LandscapeRight);  // whoever keeps clear of the notch hears of it
        UILayoutUtils::SetOrientation(ScreenOrientation::LandscapeLeft);
        Frames(4);
    }
    static engine::Rect SafeArea(const Device& device) {
        const float units = std::min(device.screen.x / 1280, device.screen.y / 720);
        const float notch = device.hasNotch ? UILayoutUtils::IPHONEX_SIDE_DISTANCE * units : 0;
        return {notch, 0, device.screen.x - notch, device.screen.y};
    }
    // Cards are opened on a stage of their own, which lies in the park's scene.
    static const engine::SceneObject& RootOf(const BaseView& view) {
        const auto ceremonies = engine::SceneWorld::Get().FindAll<CardCeremony>();
        return view.viewID() == View::CeremonyView && !ceremonies.empty() ? ceremonies.front()->Host() : view.Host();
    }
    void Look(const Page& page, const Device& device, Language language) {
        const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(page.view);
        if (!view) return;
        const std::string where = std::string(device.name) + " " + engine::ToText(language);
        ScreenMeasure measure{.safeArea = SafeArea(device), .knowsNoLatin = language == Language::Japanese && page.view != View::DebugPanel};
        measure.followsPark = std::ranges::count(FOLLOW_PARK, page.name) > 0;
        for (const ScreenFault& fault : measure.Find(RootOf(*view))) faults[page.name + " | " + fault.element + " | " + fault.what].push_back(where);
        if (std::getenv("PICTURES")) SavePicture("Each-" + page.name + "-" + device.name + "-" + engine::ToText(language));
    }
    void LookOnEach(const std::vector<Device>& devices, const Page& page, Language language) {
        for (const Device& device : devices) {
            if (device.name != devices.front().name) Use(device);
            Look(page, device, language);
        }
        Use(devices.front());
    }
    void LookAtTabs(const BaseView& view, const std::vector<Device>& devices, const Page& page, Language language) {
        const engine::Ref<const BaseView> open = &view;
        const auto tabs = view.Host().GetAllBelow<CategoryButton>();
        for (size_t i = 0; i < tabs.size() && open; ++i) {
            TapMiddle(tabs[i]->Host());
            LookOnEach(devices, {page.name + "-Tab" + std::to_string(i + 1), page.view}, language);
        }
    }
    void LookAtAll(const std::vector<Page>& pages, const std::vector<Device>& devices, Language language) {
        for (const Page& page : pages) {
            if (!IsAsked("SCREENS", page.name)) continue;
            SCOPED_TRACE(page.name);
            Use(devices.front());
            page.open();
            Pass(page.secondsToRest);
            const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(page.view);
            if (!view || !view->Host().IsActiveInScene()) faults[page.name + " | the view | does not open"].push_back(engine::ToText(language));
            LookOnEach(devices, page, language);
            if (view && std::ranges::count(HAVE_TABS, page.view) > 0) LookAtTabs(*view, devices, page, language);
            if (!CloseAll() && !std::ranges::count(NOT_LEFT_BY_BACK, page.view)) faults[page.name + " | the view | can't be left"].push_back(engine::ToText(language));
            if (Park::IsCurrentlyInPark() && !IsShown(View::MainHUDView, "settingsButton")) {
                if (page.view != View::FriendsHUDView) faults[page.name + " | the view | leaves the park without its buttons"].push_back(engine::ToText(language));
                MainHUDView::OpenMainHUDView(UpdateViewCommand::ChangeToFullView);
            }
        }
    }
    void Tell() {
        size_t count = 0;
        for (const auto& [fault, places] : faults) {
            std::string where;
            for (const std::string& place : places) where += (where.empty() ? "" : ", ") + place;
            std::printf("%s | %s\n", fault.c_str(), where.c_str());
            count += places.size();
        }
        std::printf("%zu faults in %zu places\n", faults.size(), count);
        EXPECT_TRUE(faults.empty());
    }

    // They hang above buildings, or are moved by the camera.
    static constexpr std::string_view FOLLOW_PARK[]{"ParkEntitiesIconMarkersView", "ThoughtBubblesView", "LandmarksIconMarkersView", "InfluenceTooltipsView",
                                                    "CoasterNodeEditorView"};
    // Others have a page for each of theirs.
    static constexpr int32_t HAVE_TABS[]{View::SettingsView,   View::AchievementsView,         View::ParkExpertsView,        View::MiniGameEventLeaderboardView,
                                         View::HeatmapsView, View::BlueprintsSelectionView, View::CorpChallengeMissionView, View::ColorVariationSelectionHUDView};
    // The back button does not close them: something is loaded or played, or the player has to answer.
    static constexpr int32_t NOT_LEFT_BY_BACK[]{View::OverlayLoadingView,   View::InterstitialLoadingView, View::SplashView,
                                                View::WifiWarningView,      View::GameWarningMessageView,  View::MiniGamesView,
                                                View::TutorialView,         View::SkipTutoPopupView,       View::ChooseSaveGamePopupView,
                                                View::ConfirmationView,     View::ScenarioGoalRewardView,  View::ScenarioRewardRecapView,
                                                View::BigParkPreviewView,   View::FriendsHUDView};
    engine::Ref<engine::SceneObject> notch;
    std::map<std::string, std::vector<std::string>> faults;  // with the devices and languages where each is
};

// Touches each button on each screen once, one of each kind in lists.
class EachButtonTest : public EachScreenTest {
protected:
    // All that the player may notice: by the element's place in the tree.
    using State = std::map<std::string, std::string>;
    static void Note(const engine::SceneObject& object, const std::string& place, State& state) {
        if (!object.IsActive()) return;
        std::string look;
        if (const auto* const rect = object.Rect()) {
            const engine::Rect box = rect->WorldRect();
            for (const float side : {box.x, box.y, box.width, box.height}) look += std::to_string(static_cast<int>(std::round(side / 3))) + " ";
        }
        if (const auto* const label = object.Get<engine::Label>()) look += label->GetText() + engine::ToText(label->GetColor());
        if (const auto* const image = object.Get<engine::Image>())
            look += engine::ToText(image->GetColor()) + std::to_string(image->FillAmount()) + (image->GetPicture() ? image->GetPicture()->Path() : "");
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
        state["outside"] = Host().clipboard + std::to_string(Host().openedAddresses.size());
        if (const auto* const camera = CameraUtils::MainCamera()) {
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
        for (const State* const state : {&before, &after})
            for (const auto& [place, look] : *state)
                if (at(earlier, place) == at(before, place) && at(before, place) != at(after, place)) return true;
        return false;
    }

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
            if (!button->IsInteractable() || hits.empty() || hits.front().rect->Host().GetAbove<engine::Selectable>() != button) continue;
            if (middle.x > 0 && middle.y > 0 && middle.x < screen.x && middle.y < screen.y && touched.insert(KindOf(button->Host(), view)).second)
                return &button->Host();
        }
        return nullptr;
    }
    void TouchAllOf(const Page& page, Place place) {
        SCOPED_TRACE(page.name);
        touched.clear();
        for (int round = 0; round < 40; ++round) {
            page.open();
            Pass(page.secondsToRest);
            const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(page.view);
            const engine::Ref<const engine::SceneObject> button = view ? FindNew(view->Host()) : nullptr;
            if (!button) break;
            const std::string name = KindOf(*button, view->Host());
            SCOPED_TRACE(name);
            const State earlier = Notice();
            Pass(0.5);
            const State before = Notice();
            if (!button) continue;  // it has gone by itself
            Host().Tap(button->Rect()->WorldRect().Center());
            while (Host().HasScript()) Frames();
            Pass(1);
            if (!Differs(earlier, before, Notice())) faults[page.name + " | " + name + " | does nothing"].push_back("touch");
            ComeBack(place);
        }
        ComeBack(place);
    }
    // Wherever the button has led.
    void ComeBack(Place place) {
        const auto isAtRest = [] { return Park::IsCurrentlyInPark() || (ParkHubManager::HasInstance() && IsOpen(View::ParkHubView)); };
        if (!PassUntil(isAtRest, 60)) return ADD_FAILURE() << "stuck on the way", void();
        CloseAll();
        if (const bool isOnMap = !Park::IsCurrentlyInPark(); isOnMap != (place == Place::Map)) isOnMap ? OpenFromHub() : GoToHub();
        CloseAll();
        JoinCorporation();
    }
    std::set<std::string> touched;
};

TEST_F(EachButtonTest, DoesSomething) {
    if (!std::getenv("EACH_BUTTON")) GTEST_SKIP() << "takes minutes";
    OpenRichPark();
    for (const Place place : {Place::Park, Place::Map}) {
        GoTo(place);
        for (const Page& page : PagesOf(place))
            if (IsAsked("SCREENS", page.name)) TouchAllOf(page, place);
    }
    Tell();
}

TEST_F(EachScreenTest, FallsShortNowhere) {
    const bool isWhole = std::getenv("EACH_SCREEN") != nullptr;
    if (!isWhole) GTEST_SKIP() << "takes minutes";
    std::vector<Device> devices;
    for (const Device& device : DEVICES)
        if (isWhole ? IsAsked("DEVICES", device.name) : devices.empty()) devices.push_back(device);
    screen = devices.front().screen;
    OpenRichPark();
    for (const Place place : {Place::Park, Place::CorpChallenge, Place::WaterPark, Place::Scenario, Place::Map}) {
        Use(devices.front());
        GoTo(place);
        for (const Language language : {Language::English, Language::German, Language::Japanese}) {
            if (isWhole ? !IsAsked("LANGUAGES", engine::ToText(language)) : language != Language::German) continue;
            Localization::Instance()->ChangeLanguage(language);
            Pass(1);
            LookAtAll(PagesOf(place), devices, language);
        }
    }
    Tell();
}

}  // namespace
}  // namespace Kelvane::Orvo
