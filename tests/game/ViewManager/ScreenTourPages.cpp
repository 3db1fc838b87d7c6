// What the tour opens.
#include "tests/game/ViewManager/ScreenTour.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <regex>
#include <tuple>

#include "engine/records/Enum.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepSpawner.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCameraView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/Views/CorpApplicationPendingView.h"
#include "game/Corporations/Views/CorpLogoCreatorView.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/CreateCorpView.h"
#include "game/Corporations/Views/ViewCorpInvitesView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/DebugTools/LogWindow.h"
#include "game/DynamicPopups/ContextualOfferView.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Engagement/AnnouncementView.h"
#include "game/Engagement/PlayfabNewsPopupView.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/CollapsibleMenu.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/PeepView.h"
#include "game/L10N/Localization.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Loading/SplashView.h"
#include "game/MiniGames/Event/MiniGameEventResultDialogView.h"
#include "game/MiniGames/MiniGameTypes.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Entities/InfluenceTooltipView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/FenceDialogView.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelInfoView.h"
#include "game/Player/LevelMap/ProgressionMapPopups.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Player/TaskNotice.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/Views/BundleOfferView.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/Social/Gifts/Gift.h"
#include "game/Social/Mailbox/Letter.h"
#include "game/Social/Mailbox/LetterRow.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/Social/Mailbox/MailboxView.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/Social/Views/FriendsHUDView.h"
#include "game/Social/Views/NewRankPopupView.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/Social/Views/SocialView.h"
#include "game/Tutorial/TutorialView.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/EmptyPopupView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {
namespace {

std::shared_ptr<BaseCardData> CardOf(const std::string& name) { return CardDatabase::GetCardByIdentificationName(name); }
// By the time that it is looked at, packs have brought some.
std::shared_ptr<BaseCardData> CardWithMostStatsNotOwned() {
    // Keeps the unowned flat ride with the most stats. The strict comparison lets the first one
    // win a tie, and the pointer stays null once every flat ride is owned.
    std::shared_ptr<BaseCardData> found;
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
        if (card->cardType == CardTypeEnum::FlatRide && !card->IsCardOwned() &&
            (!found || card->StatsImplemented().size() > found->StatsImplemented().size()))
            found = card;
    return found;
}
// As the game opens whatever needs no data.
void Ask(int32_t view, engine::Data data = {}) {
    // The panels manager is asked first. If the view is not active right after that, it is added
    // directly with the same data, so a page is not left waiting in a queue.
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view, .viewParameters = data});
    if (!ViewManager::Instance().IsActiveView(view)) ViewManager::Instance().AddView(view, data);
}
// Fills the cost, the coin icon and the checkbox as well, so that a dialog is measured with these
// parts in it. The texts are looked up when this is called, which the pages do on opening, so they
// follow the language of that moment.
std::shared_ptr<GameDialog> Question() {
    const auto dialog = engine::Make<GameDialog>(Localization::Instance()->GetLocalizedString("view__delete_account__message"));
    dialog->title = Localization::Instance()->GetLocalizedString("view__delete_account__title");
    dialog->cost = "1,250";
    dialog->coinIconEnabled = true;
    dialog->acceptButtonString = Localization::Instance()->GetLocalizedString("view__delete_account__delete");
    dialog->checkboxEnabled = true;
    return dialog;
}

}  // namespace

// Decides in which places a registered view is looked at. Apart from the few that differ between
// parks, a view belongs to exactly one place, and a name that no list here knows falls to the main
// park.
bool ScreenTour::BelongsTo(Place place, const std::string& view) {
    const bool isOfScenario = view == "ScenarioGoalView" || view == "ScenarioResearchView" || view == "ScenarioGoalRewardView" ||
                              view == "ScenarioSummaryPopupView";
    const bool isOfMap =
        view == "ParkHubView" || view == "ScenarioMedalsValuesPanel" || view == "ScenarioRewardRecapView" || view.starts_with("BiggerPark");
    // ParkEntitySelectionHUDView is left out in the challenge: there it falls through to the last
    // line, which gives it to the main park and so answers false. MainHUDView and InfoPanel belong
    // to all four parks, but not to the map.
    const bool differsInParks =
        view == "MainHUDView" || view == "InfoPanel" || (view == "ParkEntitySelectionHUDView" && place != Place::CorpChallenge);
    if (differsInParks && place != Place::Map) return true;
    return place == (isOfScenario ? Place::Scenario : isOfMap ? Place::Map : Place::Park);
}

// Collects the special pages first and then walks through the registered views, so the registrar
// decides the order and what is included. A special page whose view is not registered, or does not
// belong to this place, is dropped without a word.
std::vector<ScreenTour::Page> ScreenTour::PagesOf(Place place) {
    std::vector<Page> special;
    AddParkPages(special);
    AddDialogs(special);
    AddLivePages(special);
    AddCorporationPages(special);
    AddLetters(special);
    AddUnfoldedPages(special);
    // Indexed by the value of Place, so it has to keep the order of that enum. The entrance's info
    // panel becomes "InfoPanel-Entrance" in the main park and "InWaterPark-InfoPanel-Entrance" in
    // the water park; the map needs no prefix.
    constexpr const char* NAMES[]{"", "InChallenge-", "InWaterPark-", "InScenario-", ""};
    std::vector<Page> pages;
    for (const ViewRecord& record : engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH)->viewRecords) {
        if (!BelongsTo(place, record.viewID) || record.viewID == "IndependenceDayView") continue;  // it is CanadaDayView some days later
        // The special pages name their view by a View constant, the records by text. The hash of
        // the text is what makes the two comparable.
        const int32_t id = engine::TextHash(record.viewID);
        const size_t before = pages.size();
        const std::string name = NAMES[static_cast<size_t>(place)] + record.viewID;
        // One view can yield several pages, one for each of its faces. Outside the main park those
        // marked isOfMainPark are skipped, because what they open or tap is counted on only there.
        for (const Page& page : special)
            if (page.view == id && (place == Place::Park || !page.isOfMainPark))
                pages.push_back({page.name.empty() ? name : name + "-" + page.name, id, page.open, page.isOfMainPark, page.secondsToRest});
        // A view that got no page above is opened without data. One special page is enough to
        // suppress this, so a view with special faces also needs an unnamed page if its plain face
        // is to be seen.
        if (pages.size() == before) pages.push_back({name, id, [id] { Ask(id); }});
    }
    return pages;
}

void ScreenTour::AddParkPages(std::vector<Page>& pages) {
    // Only stores the opener. Coasters, rides and cards are looked up when the page is opened, not
    // when the list is built, since earlier pages may have sold or changed them.
    const auto add = [&](const char* name, int32_t view, std::function<void()> open) { pages.push_back({name, view, std::move(open)}); };
    for (const int32_t view :
         {View::BlueprintSlotSelectionView, View::BlueprintsSelectionView, View::CoasterCameraView, View::CoasterCustomizeView})
        add("", view, [=] { Ask(view, Coaster()); });
    // The view gets a bare pointer, which does not keep the coaster alive; the coaster has to
    // remain in the park while the popup is open.
    add("", View::SaveBlueprintPopupView,
        [this] { Ask(View::SaveBlueprintPopupView, SaveBlueprintPopupView::BlueprintSavingInfo{.coasterEntity = Coaster().get()}); });
    add("", View::SpecialInsertSelectionView, [this] { SpecialInsertSelectionView::OpenView(*Coaster(), ViewCardType::SPECIAL_INSERTS); });
    add("Trains", View::SpecialInsertSelectionView,
        [this] { SpecialInsertSelectionView::OpenView(*Coaster(), ViewCardType::TRAIN_MODIFIERS); });
    // Reaches the builder by the button in the customizing view. The first pause lets that view
    // appear before its button is tapped, the second lets the builder open. The closure is copied
    // into both pages that start from here.
    const auto openBuilder = [this] {
        Ask(View::CoasterCustomizeView, Coaster());
        Pass(1);
        TapElement(View::CoasterCustomizeView, "editTrackButton");
        Pass(2);
    };
    add("", View::CoasterBuilderHUDView, openBuilder);
    add("", View::CoasterNodeEditorView, [this, openBuilder] {
        openBuilder();
        // The track editor is asked for only after openBuilder has run. Node 9 has to exist on the
        // track of the coaster that Coaster() hands out.
        ParkEditor::Instance()->GetCoasterEditor()->GetTrackEditor()->SelectNode(9);
    });
    add("", View::ColorVariationSelectionHUDView, [this] { ColorSelectionHUDView::Open(*Ride()); });
    // The last field keeps this page and the next four in the main park, where OpenRichPark has
    // placed their buildings. The entrance below does without it and is therefore looked at in
    // each kind of park.
    pages.push_back({"Ride", View::InfoPanel, [this] { InfoPanelView::Open(*Ride()); }, true});
    pages.push_back({"Coaster", View::InfoPanel, [this] { InfoPanelView::Open(*Coaster()); }, true});
    // Nothing puts these buildings up again if they are gone, unlike Ride() and Coaster(): they
    // have to stand where OpenRichPark placed them. The captured pointer leads to a string
    // literal, so it outlives the loop.
    for (const char* const building : {"Resto_BurgerStand", "Utilities_Toilets", "Prop_Fountain"})
        pages.push_back({building, View::InfoPanel, [building] { InfoPanelView::Open(*EntityOf(building)); }, true});
    add("Entrance", View::InfoPanel, [] { InfoPanelView::OpenForParkEntrance(); });
    add("", View::InfluenceTooltipsView, [this] { InfluenceTooltipView::Open()->CreateTooltip(*Ride()); });
    add("", View::PeepView, [this] {
        // Looked up afresh on each call, because guests come and go. PassUntil uses the same
        // function as its condition, with null meaning not yet; if nobody comes within 60 seconds,
        // no view is opened.
        const auto guest = [] { return Park::Instance()->GetPeepSpawner().Host().GetBelow<GuestPeepComponent>(); };
        if (PassUntil(guest, 60)) PeepView::Open(*guest());
    });
    // This view and the next two are opened by events rather than by Ask, so whatever else listens
    // to these events follows too, as it does in play.
    add("", View::HeatmapsView, [] { EventSystem::Dispatch<UIEvent::FinanceButtonPressed>(); });
    add("", View::TerraformToolSelectionHUDView, [] { EventSystem::Dispatch<GameStateEvent::TerraformEditorState>(); });
    add("", View::EditModeHUDView, [] { EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>(); });
    add("", View::ParkEditorHUDView, [this] { Build("Flat_Teacups"); });
    add("", View::TradingFairTradePopupView, [] { Ask(View::TradingFairTradePopupView, CardOf("Flat_MerryGoRound")); });
    const std::tuple<const char*, CategoryEnum, SubCategoryEnum, FilterEnum> menus[]{
        {"Rides", CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior},
        {"Coasters", CategoryEnum::Attraction, SubCategoryEnum::Coaster, FilterEnum::Metallic},
        {"Blueprints", CategoryEnum::Attraction, SubCategoryEnum::Blueprint, FilterEnum::Wooden},
        {"Fences", CategoryEnum::Decoration, SubCategoryEnum::Theme, FilterEnum::Classic},
        {"Colours", CategoryEnum::Customisation, SubCategoryEnum::Color, FilterEnum::Color}};
    // The closure copies the three values out of the row, because the table is a local that is
    // gone by the time the page opens.
    for (const auto& [name, category, subCategory, filter] : menus)
        add(name, View::ParkEntitySelectionHUDView, [=] { ParkEntitySelectionView::OpenAt(category, subCategory, filter); });
    add("", View::ParkEntityInfoView, [] { ParkEntityInfoView::Show({.cardData = CardOf("Flat_MerryGoRound"), .allowUpgrade = true}); });
    // The card is chosen on opening and not while the list is built, since a pack from an earlier
    // page may have brought the one that would have been chosen then.
    add("New", View::ParkEntityInfoView, [] { ParkEntityInfoView::Show({.cardData = CardWithMostStatsNotOwned()}); });
    add("", View::ParkExpertsView, [] { ParkExpertsView::Open({}); });
}

void ScreenTour::AddDialogs(std::vector<Page>& pages) {
    const auto add = [&](const std::string& name, int32_t view, std::function<void()> open) {
        pages.push_back({name, view, std::move(open)});
    };
    // Compares the class name of the view, not its id, so that each id registered with one of
    // these dialogs gets the same question. A new dialog id is covered without a change here.
    for (const ViewRecord& record : engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH)->viewRecords)
        if (record.view.ends_with("GameDialogView") || record.view.ends_with("GameOverDialogView")) {
            const int32_t id = engine::TextHash(record.viewID);
            add("", id, [id] { Ask(id, Question()); });
        }
    add("", View::GameWarningMessageView,
        [] { GameWarningMessageView::ShowGameWarningLocalizedMessage("generic__error_server", GameWarningMessageView::MessageType{}); });
    // Tickets, hearts, a pack and skins are all given at once, so the row of rewards is measured
    // with four kinds in it. The close button is off, which leaves the popup's own button as the
    // way out; Leave taps "ok".
    add("", View::BrisellaMessagePopupView, [] {
        BrisellaMessagePopupView::Open({.showCloseButton = false,
                                        .titleId = "view__earn_skins__confirmation__title",
                                        .messageId = "view__earn_skins__confirmation__desc",
                                        .showReward = true,
                                        .rewardTicketAmount = 25,
                                        .rewardHeartAmount = 100,
                                        .rewardPackAmount = 1,
                                        .rewardSkinAmount = 2});
    });
    add("Question", View::BrisellaMessagePopupView, [] {
        // The action does nothing, so pressing the button changes neither the park nor the
        // account. It is given all the same, to show the popup as a question.
        BrisellaMessagePopupView::Open({.OnOkPressedAction = {Account::Instance(), [] {}},
                                        .titleId = "view__park_editor__leaving_popup__title",
                                        .messageId = "view__park_editor__leaving_popup__message",
                                        .okButtonId = "editor__done"});
    });
    add("", View::HelpPanel, [] {
        HelpPanel::ShowHelpPanel(HelpPanel::InitHelpPanel<MiniGamesHelpPanelInfo>(SystemManager::Instance()->GameDataProvider(), nullptr,
                                                                                  View::MinigamesSelectionView));
    });
    add("", View::EmptyPopupView, [] {
        // This popup only frames what it is handed, so a small panel with a text is made here for
        // it. The popup gets a pointer to the object, not a copy.
        engine::SceneObject& content = engine::SceneObject::Create("content");
        content.Add<engine::RectTransform>().SetSize({500, 240});
        auto& text = content.Add<engine::Text>();
        text.SetText(Localization::Instance()->GetLocalizedString("generic__error_message"));
        text.SetColor(engine::Color::BLACK);
        Ask(View::EmptyPopupView,
            EmptyPopupView::EmptyPopupViewContents{&content, Localization::Instance()->GetLocalizedString("generic__error"), {}});
    });
    add("", View::ConfirmationView, [this] {
        // Whichever answer is given, the callback only closes the display, so even a press on the
        // deleting button removes no account. Leave relies on cancelButton to get past this view.
        Ask(View::ConfirmationView,
            engine::Callback<bool>{this, [](bool) { ModalPanelsManager::Instance()->CloseDisplay(View::ConfirmationView); }});
    });
    add("", View::ChooseSaveGamePopupView, [this] {
        // Has to be announced before the view opens, because the error comes up while the view
        // looks for the other saved game.
        ExpectError("SaveGameTimestamp");  // nobody has played with the other account
        Ask(View::ChooseSaveGamePopupView);
    });
    // Looked at after 0.2 seconds instead of the usual 1.5. The false before it is the default of
    // isOfMainPark, written out only to reach the next field.
    pages.push_back({"", View::SplashView, [] { Ask(View::SplashView); }, false, 0.2});
    add("", View::OverlayLoadingView, [] { Ask(View::OverlayLoadingView); });
    add("", View::InterstitialLoadingView, [] { InterstitialLoadingView::Open(GameStatusEnum::MainPark, {}); });
    // The level is read on opening: with the tour's 24 the view is asked for 25, the next one to
    // reach.
    add("", View::LevelView, [] { Ask(View::LevelView, Account::GetPlayerLevel() + 1); });
    add("", View::LevelViewPrestige, [] { Ask(View::LevelViewPrestige, 51); });
    add("", View::ProgressionMapCardInfoPopup, [] {
        const auto card = CardOf("Flat_MerryGoRound");
        ProgressionMapCardInfoPopup::Open({engine::Assets::Load<engine::Picture>("Portraits/Flat_MerryGoRound"),
                                           Localization::Instance()->GetLocalizedString("generic__ok"), "",
                                           Localization::Instance()->GetLocalizedString("generic__error_message")});
    });
    add("", View::ProgressionMapExtraCardMenuView, [] {
        Ask(View::ProgressionMapExtraCardMenuView,
            std::vector{CardOf("Flat_Teacups"), CardOf("Flat_SkySwings"), CardOf("Flat_GoldenCarousel"), CardOf("Metallic_BYO")});
    });
    // Shows a pack with two known cards and taps the middle of the screen `taps` times. The pack
    // is opened into the inventory before its ceremony starts, so each of these pages really
    // brings the player cards.
    const auto openPack = [this](int taps, bool answersTouch = false) {
        const auto pack = engine::Make<CardPack>();
        pack->cardPackData = CardPack::GetCardPackOfPackId("CardPack_03");
        for (const char* const card : {"Flat_GoldenCarousel", "Flat_GrandWheel"}) pack->AddCard(CardOf(card), 2);
        pack->OpenPack(true, *CardInventory::Instance());
        CardInventory::StartOpenPackCeremony(pack, {.answersTouch = answersTouch});
        // The ceremony may start late, so the taps wait up to 10 seconds for its view. Before each
        // tap 2 seconds pass, and 2 more after the last: four taps take 10 seconds on top of what
        // PlayScript needs.
        PassUntil([] { return IsOpen(View::CeremonyView); }, 10);
        for (int i = 0; i < taps; ++i) {
            Pass(2);
            Host().Tap(screen / 2.f);
            PlayScript();
        }
        Pass(2);
    };
    // The number of taps picks the face: none leaves the pack closed, two stop at a card and four
    // reach the recap. With other cards in the pack these numbers may no longer fit.
    add("Pack", View::CeremonyView, [=] { openPack(0); });
    add("Card", View::CeremonyView, [=] { openPack(2); });
    add("Recap", View::CeremonyView, [=] { openPack(4); });
    // The ceremony lies over the open missions here, and it is the one page that sets
    // answersTouch.
    add("RecapOfMission", View::CeremonyView, [=, this] {
        MissionView::Open();
        Pass(1);
        openPack(4, true);
    });
    add("", View::FenceDialogView, [this] {
        // The dialog belongs to the terraform editor, so that state is entered first and given
        // half a second before the fence is asked for.
        EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
        Pass(0.5);
        Ask(View::FenceDialogView, FilterEnum::Western);
    });
}

void ScreenTour::AddLivePages(std::vector<Page>& pages) {
    const auto add = [&](const std::string& name, int32_t view, std::function<void()> open) {
        pages.push_back({name, view, std::move(open)});
    };
    for (const char* const name : {"CoasterChallenge", "DoubleReward", "StarterPack", "VIP"})
        add(name, View::AnnouncementView, [name] { Ask(View::AnnouncementView, engine::Data(std::string("Announcements/") + name)); });
    // The popups come from the running system's data, so it has to exist when the list is built.
    // Without it no pages are added here, and PagesOf falls back to opening the registered views
    // without data.
    if (const DynamicPopupSystem* const popups = DynamicPopupSystem::Instance())
        for (const DynamicPopupData& popup : popups->DynamicPopupDataList())
            if (const DynamicPopupInfo* const info = popups->GetPopupInfo(popup.popupName);
                info && (info->viewID == View::DynamicPopupView || info->viewID == View::ContextualOfferPopupView))
                add(popup.popupName, info->viewID, [name = popup.popupName] {
                    DynamicPopupSystem::Instance()->ShowDynamicPopup({.popupName = name}, ModalPanelPriorityEnum::Immediate);
                });
    for (const int32_t view : {View::DebugPanel, View::LogWindow})
        add("", view, [this, view] {
            // The version is changed only while the view is being opened and is put back at once,
            // so that the pages after this one run with the player's own version again.
            const std::string version = std::exchange(Host().device.applicationVersion, "3.51.0");  // one that no player gets
            Ask(view);
            Host().device.applicationVersion = version;
        });
    for (const int32_t view : {View::Day0StarterView, View::Day0StarterAllInOneView})
        add("", view, [view] {
            // The offers have to be running before the view opens, since it is asked for without
            // data and gets none from here. Both views start the same set, and each page does so
            // for itself, so neither depends on the other having been opened.
            for (const char* const id : ShopOffers::FIRST_DAY_CHOICE) Shop::Instance()->Offers().BeginOnce(id);
            Shop::Instance()->Offers().BeginOnce(ShopOffers::FIRST_DAY);
            Ask(view);
        });
    add("", View::PlayfabNewsPopupView, [] {
        Ask(View::PlayfabNewsPopupView,
            services::TitleNewsItem{.NewsId = "1", .Title = "generic__error", .Body = "generic__error_message"});
    });
    add("", View::DoubleRewardAdView, [] {
        // Ask is a coroutine that waits for the player's answer. It is handed to the runner, so
        // the opener returns while the dialog is still on the screen; the shop dialogs below do
        // the same.
        CoroutineRunner::RunCoroutine(DoubleRewardAdView::Ask({.video = {.reward = "DailyGift"}, .picture = "UI/Pictures/CoinPile"}));
    });
    for (const char* const pack : {"Cards_New", "Bundle_CanadaDay_B", "Pack_Colors", "Stamps_Epic", "Expert_Party", "Tickets_Roll"})
        add(pack, View::ShopDialogView, [pack] { CoroutineRunner::RunCoroutine(ShopDialogView::Ask(Shop::GetShopPackOfId(pack))); });
    add("", View::ShopDialogVIPView,
        [] { CoroutineRunner::RunCoroutine(ShopDialogView::Ask(Shop::GetShopPackOfId(Shop::SUBSCRIPTION_VIP))); });
    using enum ShopCategoryEnum;
    // The page takes its name from the enum, as in "ShopView-Coins". The bare names come from the
    // using declaration above, which holds until the end of this method.
    for (const ShopCategoryEnum tab : {Coins, Tickets, CardsPack, Offers, Misc, VIP, Hearts, Stamps, ParkExperts, Coasters, CorpCoins})
        add(engine::ToText(tab), View::ShopView, [tab] { Shop::OpenShopUi(tab); });
    add("", View::MissionView, [] { MissionView::Open(); });
    add("Challenge", View::MissionView, [] { MissionView::Open(MissionView::Tab::CoasterChallenge); });
    for (const MiniGameTypeEnum game : MiniGamesManager::GAMES)
        add(engine::ToText(game), View::MiniGamesView, [game] { Ask(View::MiniGamesView, game); });
    add("", View::MinigamesSelectionView, [] { Ask(View::MinigamesSelectionView, MiniGameTypeEnum::All); });
    add("", View::MinigameEventResultsPopupView,
        [] { Ask(View::MinigameEventResultsPopupView, services::ItemInstance{.ItemId = "VozivudChallenge_01", .ItemInstanceId = "1"}); });
    add("", View::NewRankPopupView, [] { Ask(View::NewRankPopupView, ParkRanking::NewRank{3, ParkRanking::Board::Global}); });
    // friendId is read through `this` when the page opens, so OpenRichPark must have stored it by
    // then.
    add("", View::SendaGiftDialogView, [this] { SendaGiftDialogView::Show(friendId); });
    add("", View::SocialGiftView, [this] {
        Ask(View::SocialGiftView,
            std::vector<Gift>{{.id = "1", .itemId = "1", .senderId = friendId, .reward = {.cardPacks = {"Pack_Tutorial_01"}}},
                              {.id = "2", .itemId = "2", .senderId = "", .reward = {.cardPacks = {"Pack_Tutorial_07"}}}});
    });
    add("", View::FriendsHUDView, [this] { Ask(View::FriendsHUDView, engine::Data(friendId)); });
    for (const SocialViewFilters tab :
         {SocialViewFilters::FriendCodeFriends, SocialViewFilters::FriendRequests, SocialViewFilters::GlobalLeaderboard,
          SocialViewFilters::LocalLeaderboard, SocialViewFilters::Corporation})
        add(engine::ToText(tab), View::SocialView, [tab] { SocialView::Show(tab); });
}

void ScreenTour::AddCorporationPages(std::vector<Page>& pages) {
    const auto add = [&](const std::string& name, int32_t view, std::function<void()> open) {
        pages.push_back({name, view, std::move(open)});
    };
    for (const CorpTab tab : {CorpTab::Information, CorpTab::Members, CorpTab::Chat, CorpTab::Donations, CorpTab::Invitations})
        add(engine::ToText(tab), View::ViewCorpView, [tab] { ViewCorpView::Show({Corporations().playerGroupID, tab}); });
    // Ben's corporation, which has invited the player but does not have them as a member, so the
    // view shows the face for outsiders.
    add("Other", View::ViewCorpView, [this] { ViewCorpView::Show({invitingGroup}); });
    // The friend is a member of the player's own corporation, because JoinCorporation makes her
    // join each one that it founds.
    add("", View::CorpMemberCardView, [this] { CorpMemberCardView::Show(friendId); });
    add("", View::CorpSearchView, [] { CorpSearchView::Show(); });
    add("", View::CorpApplicationPendingView, [this] {
        CorpApplicationPendingView::Show(GroupApplicationData{Corporations().playerGroupID, "1783000000000"});
        Pass(2);  // until the corporation is known
    });
    add("", View::ViewCorpInvitesView, [this] {
        // Runs when the corporation has been loaded, since the view needs the whole record and not
        // just its id. A refusal is swallowed by the empty callback, and then nothing opens; the
        // pause below leaves time for the answer.
        const auto show = [](const CorporationPointer& corporation) { ViewCorpInvitesView::Show({corporation}); };
        CorpMembership::Load(invitingGroup, {{this, show}, {this, [](CorpRefusal) {}}});
        Pass(1);
    });
    add("", View::CorpLogoCreatorView, [] {
        // The creator works on an existing logo, so the form that holds one is opened first and
        // stays beneath it. If the form or its logo is not found, the creator is not shown.
        Ask(View::CreateCorpView);
        if (auto* const form = ViewManager::Instance().GetActiveView<CreateCorpView>(View::CreateCorpView))
            if (auto* const logo = form->Host().GetBelow<CorporationLogo>()) CorpLogoCreatorView::Show(*logo);
    });
}

// A letter of each kind.
void ScreenTour::AddLetters(std::vector<Page>& pages) {
    for (const auto& [type, title] : {std::pair{MessageTypeEnum::PromoteMember, "view__clan__title__promotion"},
                                      {MessageTypeEnum::DemoteMember, "view__clan__title__demotion"},
                                      {MessageTypeEnum::FireMember, "view__clan__title__fired"},
                                      {MessageTypeEnum::TradeItemReceived, "view__mailbox__desc_rewards_subject"},
                                      {MessageTypeEnum::InviteToCorp, "view__clan__title__invitation"},
                                      {MessageTypeEnum::ApplicationAccepted, "view__clan__title__request_accepted"},
                                      {MessageTypeEnum::ApplicationRejected, "view__clan__title__request_denied"}})
        pages.push_back({engine::ToText(type), View::MailboxView, [=, this] {
                             // The letter has to be sent and fetched before the mailbox opens, so
                             // that its row is there to be found. Each opening sends another one,
                             // so letters pile up in the course of a tour.
                             Other{friendId}.Write(Player(), type, title, writingGroup);
                             MailboxSystem::Instance()->Refresh();
                             Pass(2);
                             Ask(View::MailboxView);
                             // Rows are searched by the kind of letter, not by position, as
                             // letters of earlier pages are still there. The first match is opened
                             // and ends the search. Ask must have opened the mailbox, because its
                             // view is used without a check.
                             for (LetterRow* const row :
                                  ViewManager::Instance().GetActiveView<BaseView>(View::MailboxView)->Host().GetAllBelow<LetterRow>())
                                 if (row->GetLetter()->Type() == type) return row->UI_ViewMessage();
                         }});
}

// What is said most, in a panel of this width: the lessons of the coaster builder stand beside its tools.
void ScreenTour::ShowLongestLesson(float width) {
    // Points into `rows`, so it is valid only while that list lives. That is long enough, since
    // the page is shown before the method returns.
    const TutorialSequenceData* longest = nullptr;
    std::string text;
    const auto rows = SystemManager::Instance()->GameDataProvider().GetNonNullInstances<TutorialSequenceData>().Copies();
    // Sequences of another width contribute an empty list and so no candidates. Lengths are those
    // of the translated texts in the current language, counted in bytes. With texts of 40, 90 and
    // 90 bytes the second stays, because a tie does not replace it.
    for (const auto& row : rows)
        for (const std::string& key : row->panelWidth == width ? row->text : std::vector<std::string>())
            if (const std::string said = Localization::Instance()->GetLocalizedString(key);
                !longest || said.size() > Localization::Instance()->GetLocalizedString(text).size()) {
                longest = row.get();
                text = key;
            }
    // The view opens in any case, but it gets a page only if a lesson of this width was found. The
    // width is compared exactly, so a caller has to pass a value that the data contains.
    Ask(View::TutorialView);
    if (auto* const view = ViewManager::Instance().GetActiveView<TutorialView>(View::TutorialView); view && longest)
        view->ShowPage(*longest, {.text = text, .hasNext = true});
}

void ScreenTour::LetNoticePass() {
    // Looked up once: without a bubble object the wait ends at once. Otherwise it lasts until the
    // child named "bubble" is inactive, and for 20 seconds at most, so a notice that stays does
    // not stop the tour.
    const auto* const notice = MainHUDView::Instance()->Host().GetBelow<TaskNoticeBubble>();
    PassUntil([=] { return !notice || !notice->Host().Child("bubble")->IsActive(); }, 20);
}

void ScreenTour::AddUnfoldedPages(std::vector<Page>& pages) {
    // `view` is the screen whose elements are tapped, and `opened` is the one that the page is
    // filed under, with 0 meaning the same. The casino's help is tapped in CasinoView but becomes
    // "HelpPanel-Casino". All pages added this way are for the main park only.
    const auto add = [&](const char* name, int32_t view, std::function<void()> open, std::vector<const char*> touched, int32_t opened = 0) {
        pages.push_back({name, opened ? opened : view,
                         [=, this] {
                             open();
                             // The elements can be tapped only once the screen has come in. This
                             // pause is separate from secondsToRest, which is for what the taps
                             // have opened.
                             Pass(1.5);
                             for (const char* const element : touched) TapElement(view, element);
                         },
                         true});
    };
    // One page for each button, so that the two helps are not open together. Since these pages
    // exist, PagesOf adds no plain one for CreateCorpView.
    for (const char* const help : {"logoHelp", "inviteHelp"}) add(help, View::CreateCorpView, [] { Ask(View::CreateCorpView); }, {help});
    const auto openRide = [this] { InfoPanelView::Open(*Ride()); };
    add("RideStats", View::InfoPanel, openRide, {"infoButton"});
    add("RidePrice", View::InfoPanel, openRide, {"priceTuningButton"});
    add("EntranceStats", View::InfoPanel, [] { InfoPanelView::OpenForParkEntrance(); }, {"infoButton"});
    // Shared by the HUD's pages: it brings the full HUD back and then waits for a notice to go,
    // since its bubble would cover the numbers that are measured.
    const auto stay = [this] {
        MainHUDView::OpenMainHUDView(UpdateViewCommand::ChangeToFullView);
        LetNoticePass();
    };
    // Pushed directly instead of through `add`, so it is not bound to the main park: the plain HUD
    // is looked at in each kind of park, its unfolded faces only in the main one.
    pages.push_back({"", View::MainHUDView, stay});
    add("Notice", View::MainHUDView,
        [=] {
            // An earlier notice has to be gone first, so that the bubble on the screen is the one
            // told here, with its picture, money and card pack.
            stay();
            TaskNoticeBubble::Tell({.id = "Notice",
                                    .title = Localized("achievement__Signposts__name"),
                                    .text = Localization::Instance()->GetFormatted("achievement__Signposts__desc", 75),
                                    .picture = engine::Assets::Load<engine::Picture>("UI/Pictures/MedalGold"),
                                    .reward = {.money = {{CurrencyTypeEnum::Ticket, 3}}, .cardPacks = {"CardPack_01"}}});
        },
        {});
    for (const char* const bar : {"parkValueInfoBar", "peepsInfoBar", "happinessInfoBar"}) add(bar, View::MainHUDView, stay, {bar});
    add("More", View::MainHUDView,
        [=, this] {
            stay();
            // There can be several such menus, and each is unfolded in the same page. TapAndWait
            // is used on the object itself, because all of them have a child named "more" and the
            // name alone would not tell them apart.
            for (const CollapsibleMenu* const menu : MainHUDView::Instance()->Host().GetAllBelow<CollapsibleMenu>())
                TapAndWait(*menu->Host().Child("more"));
        },
        {});
    add(
        "Casino", View::CasinoView, [] { Ask(View::CasinoView); }, {"helpButton"}, View::HelpPanel);
    add(
        "Experts", View::ParkExpertsView, [] { ParkExpertsView::Open({}); }, {"infoButton"}, View::HelpPanel);
    add(
        "Challenge", View::CorpChallengeRewardsView, [] { Ask(View::CorpChallengeRewardsView); }, {"infoButton"}, View::HelpPanel);
    // Unlike the three above, what this button unfolds is filed under the event's own view and not
    // under HelpPanel.
    add("Help", View::SeasonalEventView, [] { SeasonalEventInfoView::Show(); }, {"infoButton"});
    add("Details", View::ShopDialogView, [] { CoroutineRunner::RunCoroutine(ShopDialogView::Ask(Shop::GetShopPackOfId("Cards_New"))); },
        {"infoButton"});
    add("Credits", View::SettingsView, [] { Ask(View::SettingsView); }, {"creditsButton"});
    // The unnamed pages from here on show the plain faces. SettingsView, for one, already has
    // "Credits", so PagesOf would not add its default page, and without the last line the settings
    // themselves would never be looked at.
    pages.push_back({"", View::TutorialView, [] { ShowLongestLesson(0); }});
    // The same view with a lesson written for a panel 690 wide, where the longest text has less or
    // more room than at the width 0 of the page above.
    pages.push_back({"Builder", View::TutorialView, [] { ShowLongestLesson(690); }});
    pages.push_back({"", View::SeasonalEventView, [] { SeasonalEventInfoView::Show(); }});
    pages.push_back({"", View::CasinoView, [] { Ask(View::CasinoView); }});
    pages.push_back({"", View::SettingsView, [] { Ask(View::SettingsView); }});
}

}  // namespace Kelvane::Orvo
