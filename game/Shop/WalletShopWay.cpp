// What the player is told when something can't be paid, and the way to the shop from there.
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Shop/Wallet.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

// Returns nothing, so that a caller can show the text and leave in one statement. It takes
// finished text, so keys go through Localized first.
static void Warn(const std::string& message) {
    GameWarningMessageView::ShowGameWarningMessage(message, GameWarningMessageType::Warning);
}

// The message is a localization key and counts for cards only. For coins with a message given,
// reason stays empty and MayGoToShop puts in the text about missing money.
void Wallet::GotoShop(ShopCategoryEnum category, const std::string& message, const std::string& title) {
    const bool isForCards = category == ShopCategoryEnum::CardsPack || category == ShopCategoryEnum::Misc;
    // Stands before the tutorial check, so this warning also appears within a tutorial sequence.
    if (SystemManager::IsPlayingScenario() && isForCards) return Warn(Localized("card__scenario__error__not_enough_cards"));
    if (TutorialManager::IsInSequence()) return;
    // Counted after the tutorial check but before the level check: a player below the level is
    // counted, a call within a tutorial sequence is not.
    if (category == ShopCategoryEnum::Coins) ++Instance()->missingCoinPopUpCount;
    std::string reason = isForCards && !message.empty() ? Localized(message) : std::string();
    // MayGoToShop gets reason by reference and fills it when it is empty, so there is a text to
    // show whatever it answers.
    if (!MayGoToShop(category, reason)) return Warn(reason);
    NOT_BUILT_YET("the shop, which has what is missing: the player is only told");
    Warn(reason);
    (void)title;
}
// The card itself makes no difference: the call is handled like any other shortage of cards.
void Wallet::GotoShopForCard(std::shared_ptr<const BaseCardData>, const std::string& message, const std::string& title) {
    GotoShop(ShopCategoryEnum::CardsPack, message, title);
}

// Below the level that the shop opens for, the player only hears what is missing.
bool Wallet::MayGoToShop(ShopCategoryEnum category, std::string& message) {
    // Without an instance, coins, tickets and cards are refused. Fame does not ask for it.
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    const auto reaches = [](int32_t level) { return Account::GetPlayerLevel() >= level; };
    const auto explain = [&](const char* key) {
        // A text that the caller has already set is kept; the key is just the fallback.
        if (message.empty()) message = Localized(key);
    };
    switch (category) {
        case ShopCategoryEnum::Coins:
            explain("card__upgrade__error__not_enough_money");
            return requirements && reaches(requirements->GetShopNotEnoughCoinsRedirectionLevelUnlock());
        case ShopCategoryEnum::Tickets:
            explain("card__build__error__not_enough_tickets");
            return requirements && reaches(requirements->GetShopNotEnoughTicketsRedirectionLevelUnlock());
        case ShopCategoryEnum::Fame:
            explain("park_expansion__error__not_enough_fame");
            // Fame has no unlock level, so the answer does not depend on the player.
            return true;
        // Takes CardsPack, Misc and whatever else has no case above.
        default:
            explain("card__upgrade__error__not_enough_cards");
            return requirements && reaches(requirements->GetShopNotEnoughCardsRedirectionLevelUnlock());
    }
}

void Wallet::GotoShopView(ShopCategoryEnum, std::shared_ptr<const BaseCardData>) { NOT_BUILT_YET("the shop"); }
void Wallet::ClosePopupShopView(ShopCategoryEnum) { NOT_BUILT_YET("the shop"); }

// Goes straight to the warning, without the tutorial and level checks of GotoShop. The text is the
// same for each rarity.
void Wallet::ShowNotEnoughStampsErrorPopup(CardRarityEnum) { Warn(Localized("card__upgrade__error__not_enough_stamps")); }

}  // namespace Kelvane::Orvo
