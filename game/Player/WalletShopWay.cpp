// What the player is told when something can't be paid, and the way to the shop from there.
#include <utility>

#include "engine/core/Text.h"
#include "engine/records/Enum.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Wallet.h"
#include "game/Shop/IAPTriggerManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/ShopTypes.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

// A short one for players who are not sent to the shop, and those of the dialog that offers the way.
struct Texts {
    // All three are localization keys. Offer translates them just before they are shown.
    const char *warning, *message, *title;
};
constexpr Texts COINS{"card__upgrade__error__not_enough_money", "park_expansion__error__not_enough_money",
                      "park_expansion__error__not_enough_money_title"};
constexpr Texts TICKETS{"card__build__error__not_enough_tickets", "park_expansion__error__not_enough_ticket",
                        "park_expansion__error__not_enough_ticket_title"};
constexpr Texts FAME{"card__build__error__not_enough_fame", "park_expansion__error__not_enough_fame",
                     "park_expansion__error__not_enough_fame_title"};
constexpr Texts CARDS{"card__upgrade__error__not_enough_cards", "park_expansion__error__not_enough_card",
                      "park_expansion__error__not_enough_card_title"};

// Every category but coins, tickets and fame gets the card texts, CardsPack and ParkExperts
// included. The result refers to the constant itself, not a copy, because Offer compares its
// address.
const Texts& TextsFor(ShopCategoryEnum category) {
    return category == ShopCategoryEnum::Coins     ? COINS
           : category == ShopCategoryEnum::Tickets ? TICKETS
           : category == ShopCategoryEnum::Fame    ? FAME
                                                   : CARDS;
}

void Warn(const std::string& message) { GameWarningMessageView::ShowGameWarningMessage(message, GameWarningMessageType::Warning); }

// The event also carries the game status at the time of the answer, so it has to be sent while
// SystemManager still exists.
void ReportAnswer(ShopCategoryEnum category, const char* answer) {
    AnalyticsWrapper::SendEvent("insufficientFunds",
                                {{"typeOfMissingFunds", engine::ToText(category)},
                                 {"insufficientFundsAnswer", answer},
                                 {"insufficientFundsParkContext", engine::ToText(SystemManager::Instance()->CurrentGameStatus())}});
}

}  // namespace

// Below some level, and on the map between the parks, which has no shop, the player only hears what is missing.
static bool MayGoToShop(ShopCategoryEnum category) {
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // The requirements are tested for null here because the levels below are read from them.
    if (!Shop::HasInstance() || !ViewManager::Instance().IsRegistered(View::ShopView) || !requirements) return false;
    switch (category) {
        case ShopCategoryEnum::Coins:
            return Account::GetPlayerLevel() >= requirements->GetShopNotEnoughCoinsRedirectionLevelUnlock();
        case ShopCategoryEnum::Tickets:
            return Account::GetPlayerLevel() >= requirements->GetShopNotEnoughTicketsRedirectionLevelUnlock();
        // Fame needs no level, only the checks above.
        case ShopCategoryEnum::Fame:
            return true;
        default:
            return Account::GetPlayerLevel() >= requirements->GetShopNotEnoughCardsRedirectionLevelUnlock();
    }
}

static void Offer(ShopCategoryEnum category, std::shared_ptr<const BaseCardData> card, const std::string& message,
                  const std::string& title) {
    const Texts& texts = TextsFor(category);
    // Compares addresses: only TextsFor's fallback returns CARDS, so this holds for all categories
    // that aren't money.
    const bool isForCards = &texts == &CARDS;
    // In a scenario, missing cards never lead to the shop, whatever message the caller passed.
    // Coins, tickets and fame go on to the checks below.
    if (SystemManager::IsPlayingScenario() && isForCards) return Warn(Localized("card__scenario__error__not_enough_cards"));
    // A caller's message counts only for cards, and then replaces both the short warning and the
    // text of the dialog. For money it is ignored.
    const bool hasOwnMessage = isForCards && !message.empty();
    if (!MayGoToShop(category)) return Warn(Localized(hasOwnMessage ? message : texts.warning));

    // A purchase popup takes the place of the dialog, for any category. It is tried only when its
    // conditions are met, and if it reports that it didn't show, the dialog below comes after all.
    if (IAPTriggerManager::AreTriggerConditionsMet(IAPTriggerManager::MISSING_GOLD) &&
        IAPTriggerManager::DisplayPurchasePopup(IAPTriggerManager::MISSING_GOLD)) {
        if (ViewManager::Instance().IsActiveView(View::ParkEditorHUDView)) return;  // what is in the hand stays there
        for (const int32_t view : {View::ParkEntitySelectionHUDView, View::ParkEntityInfoView})
            ModalPanelsManager::Instance()->CloseDisplay(view);
        // With the selection and info views closed, the game goes back to its normal state. The
        // return above skips both steps while the park editor's HUD is active.
        return EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    }

    // The question about going to the shop is a text of its own, added on a second line, so a
    // caller's message need not contain it.
    const auto dialog =
        engine::Make<GameDialog>(Localized(hasOwnMessage ? message : texts.message) + "\n" + Localized("wallet__off_to_shop"));
    dialog->title = Localized(isForCards && !title.empty() ? title : texts.title);
    dialog->acceptButtonString = Localized("generic__yes");
    // The player answers long after this method has returned, so the category and card are
    // captured by value. The shared pointer keeps the card alive until then.
    dialog->acceptButtonCallback = {Wallet::Instance(),
                                    [category, card](const engine::Data&, GameDialogView*) { Wallet::GotoShopView(category, card); }};
    // Closing the dialog only reports the answer; nothing else happens.
    dialog->closeButtonCallback = {Wallet::Instance(), [category](const engine::Data&) { Wallet::ClosePopupShopView(category); }};
    dialog->Show(View::GoToShopView);
}

void Wallet::GotoShop(ShopCategoryEnum category, const std::string& message, const std::string& title) {
    // Counted before Offer looks at the trigger conditions, and also when the player ends up with
    // just a warning.
    if (category == ShopCategoryEnum::Coins) IAPTriggerManager::CountMissingCoins();
    Offer(category, nullptr, message, title);
}
void Wallet::GotoShopForCard(std::shared_ptr<const BaseCardData> card, const std::string& message, const std::string& title) {
    // CardsPack leads to the card texts, so the message and title given here are used where they
    // aren't empty.
    Offer(ShopCategoryEnum::CardsPack, std::move(card), message, title);
}

void Wallet::GotoShopView(ShopCategoryEnum category, std::shared_ptr<const BaseCardData> card) {
    // Done before the shop opens and the answer is reported, so both use the new category.
    if (card && card->cardType == CardTypeEnum::ParkExpert) category = ShopCategoryEnum::ParkExperts;
    // Without a card, a shop or a pack that has the card, this is null and the shop opens on the
    // category with no pack named.
    const auto pack = card && Shop::HasInstance() ? Shop::Instance()->GetShopPackOfCard(*card) : nullptr;
    Shop::OpenShopUi(category, pack ? pack->identificationName : "");
    ReportAnswer(category, "Yes");
}
void Wallet::ClosePopupShopView(ShopCategoryEnum category) { ReportAnswer(category, "No"); }

void Wallet::ShowNotEnoughStampsErrorPopup(CardRarityEnum rarity) {
    // The name of the rarity becomes part of the key in lower case: Rare gives
    // "enum__card_rarity__rare". A new rarity needs a text under such a key.
    const std::string name = Localized("enum__card_rarity__" + engine::ToLower(engine::ToText(rarity)));
    // Stamps get a warning only, with no way to the shop.
    Warn(Localization::Instance()->GetFormatted("card__upgrade__error__not_enough_stamps", name));
}

}  // namespace Kelvane::Orvo
