/*
 * Shows the current news item as a pop-up when the player arrives in the main park, until it has
 * been closed once. The arrival entry compares the item's id with the one kept in the preferences
 * and hands the item over as the view's parameters. UpdateView picks the text and keeps the id;
 * closing writes that id back, which is what makes the next arrival pass the item by.
 */
#include "game/Engagement/PlayfabNewsPopupView.h"

#include "engine/app/Engine.h"
#include "engine/files/Preferences.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Engagement/ParkArrival.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {

REFLECT(TitleNewsContents, messageContents)
REFLECT(TitleNewsContents::MessageContent, language, title, body)

REFLECT(PlayfabNewsPopupView, titleText, messageText, scroller, closeButton)
REFLECT_BASE(PlayfabNewsPopupView, BaseView)
REFLECT_OPERATIONS(PlayfabNewsPopupView, UI_CloseView)

namespace {

constexpr const char* TITLE_NEWS_ID = "TitleNewsId";  // of the last one that was read

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

constexpr int32_t LEVEL_OF_NEWS = 2;

// The entry is added while the program's static objects are set up, so nothing has to call this
// file. The answer tells whether a pop-up was asked for. Level 1 gets false, level 2 goes on to
// the comparison of ids.
const bool news = ParkArrival::Add(ArrivalTurn::TitleNews, Parks::Main, [] {
    const auto& item = SocialPlatformsManager::Instance()->TitleNews;
    if (!item || Account::GetPlayerLevel() < LEVEL_OF_NEWS) return false;
    // One id is stored, not a history: an item that comes back after a newer one was read is shown
    // again.
    if (item->NewsId == Stored().GetText(TITLE_NEWS_ID)) return false;
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::PlayfabNewsPopupView, .viewParameters = *item});
    return true;
});

}  // namespace

TitleNewsContents::MessageContent TitleNewsContents::Choose(const services::TitleNewsItem& item) {
    TitleNewsContents contents;
    if (!engine::ReadRecord(item.Body, contents)) return {"", item.Title, item.Body};
    // With texts in French and English, a German player misses in the first round and gets the
    // English one in the second.
    for (const Language language : {Localization::Instance()->CurrentLanguage(), Language::English}) {
        const auto found = std::ranges::find(contents.messageContents, engine::ToText(language), &MessageContent::language);
        if (found != contents.messageContents.end()) return *found;
    }
    return {"", item.Title, ""};  // a body of JSON is for nobody's eyes
}

void PlayfabNewsPopupView::UpdateView(const engine::Data& data) {
    const auto* const item = data.Need<services::TitleNewsItem>();
    if (!item) return;
    InitButton(closeButton, {this, &PlayfabNewsPopupView::UI_CloseView});
    // Kept as a copy because UI_CloseView runs later, without the item at hand.
    newsId = item->NewsId;
    const auto text = TitleNewsContents::Choose(*item);
    SetText(titleText, Localized(text.title));
    SetText(messageText, Localized(text.body));
    if (scroller) scroller->SetVerticalNormalizedPosition(1);
}

void PlayfabNewsPopupView::UI_CloseView() {
    Stored().SetText(TITLE_NEWS_ID, newsId);
    ModalPanelsManager::Instance()->CloseDisplay(viewID());
}

}  // namespace Kelvane::Orvo
