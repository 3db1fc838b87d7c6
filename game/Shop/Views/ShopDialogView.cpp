/*
 * Asks the player about a pack and hands the answer to a waiting coroutine. Ask puts the pack into
 * a Question, requests the screen with it and waits until that screen is no longer requested.
 * UpdateView holds on to the same Question, and UI_Accept marks it before closing, because Ask
 * reads the mark once the wait is over.
 */
#include "game/Shop/Views/ShopDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Reward.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackContentList.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Shop/Views/VIPMonthlySubscription.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "services/Store/PlatformStore.h"

REFLECT(Kelvane::Orvo::ShopDialogView, summaryPage, detailsPage, cardView, contents, infoLocId, infoLocId2, infoButton, infoDetails,
        oddsTitle, odds, cost)
REFLECT_BASE(Kelvane::Orvo::ShopDialogView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopDialogView, UI_Accept, UI_Close, UI_InfoButtonClick, SeeTermsOfUse)

namespace Kelvane::Orvo {

// Shared by both sides: Ask fills in the pack, the screen sets isWanted. It starts as false, so
// closing without UI_Accept means no.
struct ShopDialogView::Question final : engine::Object {
    std::shared_ptr<const ShopPack> pack;
    bool isWanted = false;
};

engine::Task<bool> ShopDialogView::Ask(std::shared_ptr<const ShopPack> pack) {
    const auto asked = engine::Make<Question>();
    asked->pack = pack;
    const int32_t view = pack->identificationName == Shop::SUBSCRIPTION_VIP ? View::ShopDialogVIPView : View::ShopDialogView;
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view, .viewParameters = asked});
    // The id is captured by value, so the wait watches the very screen that was requested, be it
    // the common one or the subscription's.
    co_await engine::Until([view] { return !ModalPanelsManager::Instance()->IsRequested(view); });
    co_return asked->isWanted;
}

static std::string JoinLines(const std::vector<std::string>& keys) {
    std::string text;
    // Empty keys leave no blank line: "a", "", "b" become two lines with one break between them.
    for (const std::string& key : keys)
        if (!key.empty()) text += (text.empty() ? "" : "\n") + Localized(key);
    return text;
}

void ShopDialogView::UpdateView(const engine::Data& data) {
    Question* const asked = data.Need<Question>();
    if (!asked) return;
    question = engine::Shared(asked);
    const ShopPack& pack = *question->pack;
    const Reward reward = pack.GetReward();
    // The card hides its price here, since cost shows it.
    if (cardView) cardView->Show(question->pack, true);
    if (contents) contents->Show(pack, true);
    if (cost) cost->Show(pack);

    // Only a default: the pack's own text goes first. A drawn reward that is also sold once reads
    // "shop__may_hold", as that is tested first.
    const char* const always = reward.IsDrawn() ? "shop__may_hold" : pack.oneTime ? "shop__once" : "";
    SetTextOrHide(infoLocId, Localized(pack.infoLocId.empty() ? always : pack.infoLocId));
    const bool isForPlayMoney = pack.priceType == CurrencyTypeEnum::Dollar && !services::PlatformStore::Instance().TakesMoney();
    const bool comesHome = reward.HasCards() && SystemManager::IsIn(Parks::Scenario | Parks::Water);
    // The first that applies wins: play money, then cards that also come home, then the pack's own
    // second line.
    SetTextOrHide(infoLocId2, Localized(isForPlayMoney ? "shop__play_money" : comesHome ? "shop__at_home_too" : pack.infoLocId2));
    const std::string details = JoinLines(pack.infoDetails);
    SetTextOrHide(infoDetails, details);
    SetShown(oddsTitle, reward.IsDrawn());
    SetShown(infoButton, detailsPage && (!details.empty() || reward.IsDrawn()));
    // The odds arrive later, and the rest of the screen does not wait for them.
    if (odds && reward.IsDrawn()) StartTask(ShowOdds(reward.cardPacks));
    // Each question starts on the summary, even if the details were open before.
    SetShown(summaryPage, true);
    SetShown(detailsPage, false);
}

// Takes the names by value because the coroutine can outlive the local reward in UpdateView that
// they come from.
engine::Task<> ShopDialogView::ShowOdds(std::vector<std::string> cardPacks) {
    auto measure = Reward::MeasureOdds(std::move(cardPacks));
    odds->Show(co_await measure);
}

void ShopDialogView::UI_InfoButtonClick() {
    // Without a details page this is false, and the summary stays.
    const bool showsDetails = detailsPage && !detailsPage->IsActive();
    SetShown(detailsPage, showsDetails);
    SetShown(summaryPage, !showsDetails);
}

void ShopDialogView::UI_Accept() {
    if (question) question->isWanted = true;
    Close();
}
void ShopDialogView::UI_Close() { Close(); }
void ShopDialogView::SeeTermsOfUse() { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::VIPMonthlySubscription}); }

}  // namespace Kelvane::Orvo
