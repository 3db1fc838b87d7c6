// Opens each screen that the game has, takes a picture of it and taps all its buttons.
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/DebugTools/LogWindow.h"
#include "game/Engagement/PlayfabNewsPopupView.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Loading/WifiWarningView.h"
#include "game/Player/LevelMap/ProgressionMapView.h"
#include "game/Player/Settings/CustomerSupportView.h"
#include "game/Player/Settings/RateTheAppPopupView.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/Social/Views/ConnectToFacebookPopupView.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/EmptyPopupView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

// The layers below show an open park: see ParkViewsTest.
// They ask a running game: who plays, and what belongs to that player.
constexpr int32_t NEEDS_A_PLAYER[]{View::DebugPanel,           View::LogWindow,           View::EditPlayerNicknameView,
                                   View::PlayfabNewsPopupView, View::ProgressionMapView,  View::SettingsView,
                                   View::CustomerSupportView,  View::RateTheAppPopupView, View::ShopView,
                                   View::ShopDialogView,       View::ShopDialogVIPView,   View::ConnectToFacebookPopupView};
// As do all screens of these features, which have tests of their own.
constexpr std::string_view NEED_A_PLAYER[]{"Corp",   "CEO",   "Scenario",     "Facebook", "Gift",       "Shop",
                                           "Friend", "Offer", "Announcement", "Calendar", "DailyLogin", "Minigame"};
// A view is left out if the hash of its name is among the constants, or if its name contains one
// of the features anywhere: "Shop" would match "ShopView" and "OldShopPopup" alike. The match
// respects upper and lower case.
bool NeedsPlayer(const std::string& view) {
    return std::ranges::count(NEEDS_A_PLAYER, engine::TextHash(view)) > 0 ||
           std::ranges::any_of(NEED_A_PLAYER, [&](std::string_view feature) { return view.find(feature) != std::string::npos; });
}
constexpr int32_t FIRST_LAYER_WITHOUT_PARK = 10;
// Whoever opens them closes them: when the cards are shown, a save or an account was chosen, the connection is back.
constexpr int32_t CLOSED_BY_OTHERS[] = {View::CeremonyView, View::ChooseSaveGamePopupView, View::ConfirmationView, View::WifiWarningView};

class AllViewsTest : public ScreenTest {
protected:
    // What fills a screen as in the game, so that its picture tells something.
    engine::Data DataFor(const ViewRecord& record) {
        const int32_t id = engine::TextHash(record.viewID);
        if (id == View::GameWarningMessageView) return "Your guests need a bench here";
        if (id == View::OverlayLoadingView) return "Please wait...";
        if (id == View::InterstitialLoadingView) return InterstitialLoadingView::OpeningParameters{GameStatusEnum::MainPark, {}};
        if (id == View::HelpPanel) return HelpPanel::InitHelpPanel<MiniGamesHelpPanelInfo>(*tables, nullptr, id);
        // DataFor runs for each opening, so each one gets content of its own and does not depend
        // on what became of the last.
        if (id == View::EmptyPopupView) {
            engine::SceneObject& content = engine::SceneObject::Create("content");
            content.Add<engine::RectTransform>().SetSize({500, 240});
            auto& text = content.Add<engine::Text>();
            text.SetText("One ride for each guest.");
            text.SetColor(engine::Color::BLACK);
            return EmptyPopupView::EmptyPopupViewContents{&content, "Rules", {}};
        }
        // This looks at the name of the view, not at its ID, so different IDs with such a view get
        // the same dialog. What is left opens with empty data.
        if (!record.view.ends_with("DialogView")) return {};
        const auto dialog = engine::Make<GameDialog>("The old carousel still has its fans.\nSell it all the same?");
        dialog->title = "Sell the carousel";
        dialog->cost = "1,250";
        dialog->coinIconEnabled = true;
        dialog->acceptButtonString = "Sell";
        dialog->checkboxEnabled = true;
        return dialog;
    }
    void SetUp() override {
        // Drawing is on because the tests save pictures. With 0.1 seconds a frame, Pass(0.5) takes
        // about five frames.
        ScreenTest::SetUp({.draws = true, .secondsAFrame = 0.1});
        EventSystem::Create({});
        ModalPanelsManager::Create();
        texts = Localization::Create(tables, tables, nullptr, nullptr);
        texts->Initialize();
        Frames(2);
    }
    // A member with an initialiser, so the tables exist before SetUp hands them to Localization.
    const std::shared_ptr<EmbeddedProvider> tables = std::make_shared<EmbeddedProvider>();
    std::shared_ptr<Localization> texts;
};

// Opens a view anew for each of its buttons, since a tap may close it or lead elsewhere. The first
// round also finds out how many buttons there are: with three, count goes from 1 to 3 and the
// rounds tap 0, 1 and 2. With none, count becomes 0 and the loop ends after the picture.
TEST_F(AllViewsTest, OpenAndBearATapOnEachButton) {
    const auto registrar = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
    for (const ViewRecord& record : registrar->viewRecords) {
        // Layers 0 to 9 are left out. A negative layer passes this check and is opened.
        if (record.layer >= 0 && record.layer < FIRST_LAYER_WITHOUT_PARK) continue;
        SCOPED_TRACE(record.viewID);
        const int32_t id = engine::TextHash(record.viewID);
        if (NeedsPlayer(record.viewID)) continue;
        if (Views().IsActiveView(id)) Views().RemoveView(id, {}, true);  // a button of an earlier screen has opened it
        // A dialog has to prove that one of its buttons closes it. Other screens, and those closed
        // by others, start with true.
        bool hasWayOut = !record.isDialog || std::ranges::count(CLOSED_BY_OTHERS, id) > 0;
        for (size_t button = 0, count = 1; button < count; ++button) {
            // The reference is tested twice: a null right after opening is a failure, while one
            // that became null during the wait means that the view closed itself.
            const engine::Ref<engine::Component> view = dynamic_cast<engine::Component*>(Views().AddView(id, DataFor(record)));
            ASSERT_TRUE(view);
            Pass(0.5);
            if (!view) break;  // it has nothing to show, and closed
            if (button == 0) SavePicture(record.viewID);
            const auto buttons = view->Host().GetAllBelow<engine::Button>();
            // Read again at each opening, as the number may differ from the last time. The check
            // below keeps the index within the new list.
            count = buttons.size();
            if (button < count) Tap(*buttons[button]);
            // One button that closes the view is enough for the record. This must be asked before
            // the removal below, after which the view would look closed in any case.
            hasWayOut |= !Views().IsActiveView(id);
            Views().RemoveView(id, {}, true);
            Frames(1);
        }
        EXPECT_TRUE(hasWayOut) << "no button closes it";
    }
}

// A button's caption comes from the tables, too. The pictures show whether the longest words have room.
TEST_F(AllViewsTest, FollowTheLanguage) {
    // The view stays open through all languages, so its labels have to change in place and not
    // just when it opens.
    auto* const view = dynamic_cast<engine::Component*>(Views().AddView(View::ConfirmationView, {}));
    ASSERT_TRUE(view);
    // Count stands after the last language, so the values run from 0 to Count - 1.
    for (int32_t i = 0; i < static_cast<int32_t>(Language::Count); ++i) {
        const auto language = static_cast<Language>(i);
        texts->ChangeLanguage(language);
        Pass(0.5);
        // The captions are gathered without their places: a text passes if some label shows
        // exactly that.
        std::set<std::string> shown;
        for (const auto* label : view->Host().GetAllBelow<engine::Label>()) shown.insert(label->GetText());
        for (const char* key : {"view__delete_account__title", "view__delete_account__keep"})
            EXPECT_TRUE(shown.contains(texts->GetLocalizedString(key))) << key << " in " << engine::NameOf(language);
        // The language is part of the name, so that one picture does not replace another.
        SavePicture("ConfirmationView_" + std::string(engine::NameOf(language)));
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
