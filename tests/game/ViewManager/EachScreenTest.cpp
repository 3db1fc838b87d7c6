// Opens each screen that the game has, on each kind of device and in three languages, and names what falls short:
//
//     EACH_SCREEN=1 build/play/orvo_tests --gtest_filter=EachScreenTest.*      with PICTURES=1 also as pictures, best of one device at once
//
// SCREENS="Corp|Shop" chooses some by their names, DEVICES and LANGUAGES too, also others than the three.
// Without EACH_SCREEN it looks at a phone in German.
#include <algorithm>
#include <cstdlib>
#include <set>

#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/sound/Speakers.h"
#include "engine/ui/RectTransform.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/CardCeremony.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/Core/Device/UILayoutUtils.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/DailyLogin/DailyLoginInfoView.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/DebugTools/FakeIPhoneX.h"
#include "game/DebugTools/LogWindow.h"
#include "game/DynamicPopups/ContextualOfferView.h"
#include "game/DynamicPopups/DynamicPopupView.h"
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
#include "game/ParkHub/ParkHubPlace.h"
#include "game/ParkHub/ParkHubSign.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Scenario/ScenarioRewardRecapView.h"
#include "game/Seasonal/EventCalendarView.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/Social/Views/FriendsHUDView.h"
#include "game/Social/Views/SocialView.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialView.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "tests/game/ViewManager/ScreenFaults.h"
#include "tests/game/ViewManager/ScreenTour.h"

namespace Kelvane::Orvo {
namespace {

// A kind of device as its name, which DEVICES and the pictures use, and its screen in pixels. The
// notch is not part of the size: Use builds it and SafeArea takes it off.
struct Device {
    const char* name;
    engine::Vector2 screen;
    bool hasNotch = false;
};
// LookAt falls back on the name "Phone" when nothing is asked for, and the test of the seasons
// takes the first row, so neither the name nor the place of that row can change alone.
constexpr Device DEVICES[]{
    {"Phone", {1280, 720}}, {"Tablet", {1024, 768}}, {"Long", {2340, 1080}, true}, {"Window", {1920, 1080}}, {"SmallWindow", {1000, 600}}};

class EachScreenTest : public ScreenTour {
protected:
    // Turns the running game into this device. The size is set only if it differs, the notch is
    // made or removed only if its presence has to change, and the frames at the end let the layout
    // settle before anything is measured.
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
        // Going by way of the right makes the last call a change even if the device already lay to
        // the left, where it ends in any case.
        UILayoutUtils::SetOrientation(ScreenOrientation::LandscapeRight);  // whoever keeps clear of the notch hears of it
        UILayoutUtils::SetOrientation(ScreenOrientation::LandscapeLeft);
        Frames(4);
    }
    // The notch is given in units of a 1280x720 layout and has to become pixels. The smaller ratio
    // counts: for Long, 2340 / 1280 is about 1.83 and 1080 / 720 is 1.5, so the distance is
    // multiplied by 1.5.
    static engine::Rect SafeArea(const Device& device) {
        const float units = std::min(device.screen.x / 1280, device.screen.y / 720);
        const float notch = device.hasNotch ? UILayoutUtils::IPHONEX_SIDE_DISTANCE * units : 0;
        return {notch, 0, device.screen.x - notch, device.screen.y};
    }
    // Cards are opened on a stage of their own, which lies in the park's scene.
    static const engine::SceneObject& RootOf(const BaseView& view) {
        // Only the ceremony is measured from its stage, and from the first one found. While there
        // is none, the view's own object serves, as for other views.
        const auto ceremonies = engine::SceneWorld::Get().FindAll<CardCeremony>();
        return view.viewID() == View::CeremonyView && !ceremonies.empty() ? ceremonies.front()->Host() : view.Host();
    }
    // Gathers the seven pictures and names of each look, apart from the current season's and those
    // of no season. It depends on the season and, through Localized, on the language, so Look asks
    // for it afresh instead of keeping it.
    static std::vector<std::string> SignsOfOtherSeasons() {
        std::vector<std::string> signs;
        for (const SeasonalLook& look : engine::Assets::Load<SeasonalLooks>("DataSets/SeasonalLooks")->looks)
            if (look.season != SeasonalManager::Instance()->CurrentSeason() && look.season != FilterEnum::None)
                for (const std::string& sign :
                     {look.logo, look.background, look.banner, look.pack, look.pass, look.entertainer, Localized(look.entertainers)})
                    signs.push_back(sign);
        return signs;
    }
    // Measures one open page and blames what it finds. It returns without a word when the view is
    // not open, since LookAtAll has already blamed that.
    void Look(const Page& page, const Device& device, Language language) {
        const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(page.view);
        if (!view) return;
        // A notice would cover the buttons of the park, so it has to pass first, except on pages
        // whose name ends with "Notice", which are there to show it.
        if (page.view == View::MainHUDView && !page.name.ends_with("Notice")) LetNoticePass();
        const std::string where = std::string(device.name) + " " + engine::ToText(language);
        // Latin letters count as a fault only in Japanese, and not in the two debug views.
        ScreenMeasure measure{
            .safeArea = SafeArea(device),
            .knowsNoLatin = language == Language::Japanese && page.view != View::DebugPanel && page.view != View::LogWindow};
        if (!std::ranges::count(OF_ANY_SEASON, page.view)) measure.signsOfOtherSeasons = SignsOfOtherSeasons();
        measure.followsPark = std::ranges::count(FOLLOW_PARK, page.name) > 0;
        for (const ScreenFault& fault : measure.Find(RootOf(*view))) Blame(page.name, fault.element, fault.what, where);
        // Signs are looked for below the view itself, not below RootOf. The point tested is the
        // middle of the box's edge with the greatest y, and the place found there has to be the
        // sign's own.
        for (const ParkHubSign* const sign : view->Host().GetAllBelow<ParkHubSign>()) {
            const engine::Rect box = sign->Rect()->WorldRect();
            if (ParkHubPlace::FindAt({box.Center().x, box.Max().y}) != sign->Place())
                Blame(page.name, sign->Host().Name(), "stands away from its island", where);
        }
        // It is enough that PICTURES is set, whatever its value. A name comes out as
        // "Each-Shop-Phone-German".
        if (std::getenv("PICTURES")) SavePicture("Each-" + page.name + "-" + device.name + "-" + engine::ToText(language));
    }
    // Expects the first device to be in use already, and puts it back at the end, so tabs are
    // tapped and screens closed on the device on which they were opened.
    void LookOnEach(const std::vector<Device>& devices, const Page& page, Language language) {
        for (const Device& device : devices) {
            // This compares addresses, not letters. It holds because the devices are copies of
            // rows of DEVICES and keep their pointers to the names.
            if (device.name != devices.front().name) Use(device);
            Look(page, device, language);
        }
        Use(devices.front());
    }
    void LookAtTabs(const BaseView& view, const std::vector<Device>& devices, const Page& page, Language language) {
        // A tap may take the view away, and the buttons gathered below belong to it. The loop asks
        // this reference before each tap and ends once the view is gone.
        const engine::Ref<const BaseView> open = &view;
        const auto tabs = view.Host().GetAllBelow<CategoryButton>();
        for (size_t i = 0; i < tabs.size() && open; ++i) {
            TapAndWait(tabs[i]->Host());
            // Tabs count from one in names: the first, with i = 0, becomes "-Tab1". The view's id
            // stays the same, so Look finds the same view again.
            LookOnEach(devices, {page.name + "-Tab" + std::to_string(i + 1), page.view}, language);
        }
    }
    // Unless the screen's row says that it has no sounds. That of its end gives way to any other.
    void Listen(const Page& page, bool opens, Language language) {
        static constexpr const char* OPENING[]{"PopupOpen", "MenuOpen", "LevelUp"};
        // Opening needs one of the three sounds above, closing is content with any. If only
        // "Coins" was heard, a screen opened in silence but did not close in silence.
        const bool isSilent =
            opens ? std::ranges::none_of(OPENING, [this](const char* sound) { return heard.contains(sound); }) : heard.empty();
        // The row is looked up only after silence, and has to exist then, as its result is used
        // unchecked.
        if (isSilent && ViewRegistrar::Find(page.view)->sounds != ScreenSounds::None)
            Blame(page.name, "the view", opens ? "opens in silence" : "closes in silence", engine::ToText(language));
        heard.clear();
    }
    // Also one that the other test opens.
    bool IsAnyScreenAsked() {
        // Goes through all places and not only those of the running test. A name that belongs to
        // the map thus lets the test of the park run through without a page, while a misspelt one
        // fails both.
        return std::ranges::any_of(ALL_PLACES, [this](Place place) {
            return std::ranges::any_of(PagesOf(place), [](const Page& page) { return IsAsked("SCREENS", page.name); });
        });
    }
    // Chooses devices and languages, opens the park once, and then goes from place to place.
    // Languages change within a place, so a place is entered once and its pages are opened again
    // for each language.
    void LookAt(const std::vector<Place>& places) {
        const bool isWhole = std::getenv("EACH_SCREEN") != nullptr;
        std::vector<Device> devices;
        for (const Device& device : DEVICES)
            if (IsAsked("DEVICES", device.name, isWhole ? "" : "Phone")) devices.push_back(device);
        std::vector<Language> languages;
        // Asks about each value of the enum, not just the usual three, which is how LANGUAGES can
        // name others.
        for (int32_t i = 0; i < static_cast<int32_t>(Language::Count); ++i)
            if (IsAsked("LANGUAGES", engine::ToText(static_cast<Language>(i)), isWhole ? "English|German|Japanese" : "German"))
                languages.push_back(static_cast<Language>(i));
        // From here on the first device is taken without asking, so an empty choice has to end the
        // test now.
        ASSERT_FALSE(devices.empty() || languages.empty()) << "DEVICES or LANGUAGES name none";
        screen = devices.front().screen;
        OpenRichPark();
        // Keeps the name without its folders: "UI/PopupOpen" becomes "PopupOpen". Without a slash
        // the search gives npos, which plus one is zero, and the whole path stays.
        Engine().GetSpeakers().started.Add(
            {this, [this](const engine::SoundStart& sound) { heard.insert(sound.path.substr(sound.path.find_last_of('/') + 1)); }});
        ASSERT_TRUE(IsAnyScreenAsked()) << "SCREENS names none";
        SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Xmas);  // what templates show of the summer is only a sample
        for (const Place place : places) {
            Use(devices.front());
            GoTo(place);
            for (const Language language : languages) {
                // The language changes before the pages are fetched and opened, and a second
                // passes for whatever is already open to take it up.
                Localization::Instance()->ChangeLanguage(language);
                Pass(1);
                LookAtAll(PagesOf(place), devices, language);
            }
        }
        Tell();
    }
    // Takes each page through the same round: open, rest, listen, look on the devices, go through
    // tabs, close, listen again. A page has to leave things as it found them, as the next one
    // starts from there.
    void LookAtAll(const std::vector<Page>& pages, const std::vector<Device>& devices, Language language) {
        for (const Page& page : pages) {
            if (!IsAsked("SCREENS", page.name)) continue;
            SCOPED_TRACE(page.name);
            Use(devices.front());
            heard.clear();
            // A view that was open before, such as the park's buttons, makes no sound of opening,
            // so it is not listened to.
            const bool wasOpen = IsOpen(page.view);
            page.open();
            Pass(page.secondsToRest);
            if (!wasOpen) Listen(page, true, language);
            const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(page.view);
            if (!view || !view->Host().IsActiveInScene()) Blame(page.name, "the view", "does not open", engine::ToText(language));
            LookOnEach(devices, page, language);
            if (view && std::ranges::count(HAVE_TABS, page.view) > 0) LookAtTabs(*view, devices, page, language);
            // Drops what the tabs and the changes of device sounded like. Otherwise a tap would
            // pass for the sound of closing.
            heard.clear();
            const bool isLoud = SoundManager::Instance()->IsSoundFXPlaying();  // closing is not heard then
            const bool hasWayOut = CloseAll();
            // A view that stayed open did not close in silence, it did not close at all, which the
            // next check deals with.
            if (!isLoud && !IsOpen(page.view)) Listen(page, false, language);
            if (!hasWayOut && !std::ranges::count(NOT_LEFT_BY_BACK, page.view))
                Blame(page.name, "the view", "can't be left", engine::ToText(language));
            // In the park the settings button has to be back after closing. If it is not, the full
            // view is opened again, also after the friends' view, which is not blamed, so that one
            // page's trouble does not spread to the next.
            if (Park::IsCurrentlyInPark() && !IsShown(View::MainHUDView, "settingsButton")) {
                if (page.view != View::FriendsHUDView)
                    Blame(page.name, "the view", "leaves the park without its buttons", engine::ToText(language));
                MainHUDView::OpenMainHUDView(UpdateViewCommand::ChangeToFullView);
            }
        }
    }
    // They hang above buildings, or are moved by the camera.
    static constexpr std::string_view FOLLOW_PARK[]{"ParkEntitiesIconMarkersView", "ThoughtBubblesView", "LandmarksIconMarkersView",
                                                    "InfluenceTooltipsView", "CoasterNodeEditorView"};
    // Others have a page for each of theirs.
    static constexpr int32_t HAVE_TABS[]{
        View::SettingsView, View::AchievementsView,        View::ParkExpertsView,          View::MiniGameEventLeaderboardView,
        View::HeatmapsView, View::BlueprintsSelectionView, View::CorpChallengeMissionView, View::ColorVariationSelectionHUDView};
    // The back button does not close them: something is loaded or played, or the player has to answer.
    static constexpr int32_t NOT_LEFT_BY_BACK[]{View::OverlayLoadingView, View::InterstitialLoadingView, View::SplashView,
                                                View::WifiWarningView,    View::GameWarningMessageView,  View::MiniGamesView,
                                                View::TutorialView,       View::SkipTutoPopupView,       View::ChooseSaveGamePopupView,
                                                View::ConfirmationView,   View::ScenarioGoalRewardView,  View::ScenarioRewardRecapView,
                                                View::BigParkPreviewView, View::FriendsHUDView};
    // IsAnyScreenAsked knows only these. A place that a test visits but that is missing here would
    // have its screens taken for names that do not exist.
    static constexpr Place ALL_PLACES[]{Place::Park, Place::CorpChallenge, Place::WaterPark, Place::Scenario, Place::Map};
    // They tell of seasons to come or gone by.
    static constexpr int32_t OF_ANY_SEASON[]{View::DynamicPopupView, View::ContextualOfferPopupView, View::EventCalendarView};
    // Only these are opened by the test of the seasons, which passes over the other pages of the
    // park.
    static constexpr int32_t DRESSED[]{View::MainHUDView, View::SeasonalEventView, View::DailyLoginInfoView, View::SocialView};
    // Empty while the device has no notch. Use alone makes and destroys it.
    engine::Ref<engine::SceneObject> notch;
    // Names of sounds since the last clearing. Being a set, it does not tell how often or in what
    // order they came.
    std::set<std::string> heard;
};

TEST_F(EachScreenTest, FallsShortNowhereInThePark) { LookAt({Place::Park}); }
// With the test above this covers the places in ALL_PLACES, each visited by exactly one of the
// two.
TEST_F(EachScreenTest, FallsShortNowhereElse) { LookAt({Place::CorpChallenge, Place::WaterPark, Place::Scenario, Place::Map}); }

// The others look at the winter.
TEST_F(EachScreenTest, WearsTheDressOfTheSeason) {
    OpenRichPark();
    for (const FilterEnum season : {FilterEnum::Hlwn, FilterEnum::Summer}) {
        SeasonalManager::Instance()->SetCurrentSeason(season);
        Pass(1);
        for (const Page& page : PagesOf(Place::Park)) {
            if (!std::ranges::count(DRESSED, page.view)) continue;
            page.open();
            // Sent after the page has opened, so that the open view can take it up while it comes
            // to rest.
            EventSystem::Dispatch<SeasonalMiniGameEvent::EntertainerCollected>(std::string("1/10"));
            Pass(page.secondsToRest);
            // Use and ChangeLanguage are not called here: the device and language only tell Look
            // what to measure by and how to name things, and the test relies on the fixture's own
            // size and language. The season leads the name, which keeps the pictures of both
            // apart.
            Look({engine::ToText(season) + "-" + page.name, page.view}, DEVICES[0], Language::English);
            CloseAll();
        }
    }
    Tell();
}

}  // namespace
}  // namespace Kelvane::Orvo
