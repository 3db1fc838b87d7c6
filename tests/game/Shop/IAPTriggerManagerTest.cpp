/*
 * Checks when an offer is due, against tables made up here. Offers answers requests for conditions
 * and popups with fixed rows, and with null for other tables. The test installs it once the park
 * is open, then moves the numbers behind the conditions one at a time: failed purchases, the
 * player's level and the offers that already run.
 */
#include "game/Shop/IAPTriggerManager.h"

#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/ShopTypes.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

// Newer tables from the server, which know two offers.
struct Offers final : IGameDataProvider {
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view) override {
        using enum EqualityOperatorsEnum;
        if (kind.type.name == "TriggerCondition")
            return std::make_shared<const std::vector<TriggerCondition>>(
                std::vector<TriggerCondition>{{1, TriggerConditionEnum::MaxPlayerLevel, 5, LessThan},
                                              {2, TriggerConditionEnum::ShowMissingCoinAmount, 2, GreaterOrEqualThan},
                                              {3, TriggerConditionEnum::CoasterEditionAmount, 0, GreaterOrEqualThan}});
        if (kind.type.name != "IAPTriggerPopup") return nullptr;
        std::vector<IAPTriggerPopup> rows{{"MISSING_GOLD_IAP", "1, 2", "Gold", "Pack_Gold", {}},
                                          {"COASTER_EDITION_IAP", "3", "Coaster", "Pack_Coaster", {}}};
        // These rows come from no reader, so AfterRead is called by hand, while they can still be
        // changed.
        for (IAPTriggerPopup& row : rows) row.AfterRead();
        return std::make_shared<const std::vector<IAPTriggerPopup>>(std::move(rows));
    }
};

class IAPTriggerManagerTest : public ParkTest {};

TEST_F(IAPTriggerManagerTest, AnOfferWaitsForAllItsNumbers) {
    OpenPark();
    SystemManager::Instance()->SetOnlineGameData(std::make_shared<Offers>());
    const auto isDue = [] { return IAPTriggerManager::AreTriggerConditionsMet(IAPTriggerManager::MISSING_GOLD); };
    // The price is one coin above what the player has, so each call is one more purchase that
    // fails for want of coins. The condition asks for at least 2 of them.
    const auto miss = [] { Wallet::Instance()->Buy({{CurrencyTypeEnum::Coin, Wallet::Instance()->GetSoftCurrency() + 1}}, [] {}); };
    miss();
    EXPECT_FALSE(isDue());
    miss();
    EXPECT_TRUE(isDue());
    // The condition is LessThan 5, so level 5 is already too high and level 4 is the last that
    // fits.
    Account::Instance()->playerLevel = 5;
    EXPECT_FALSE(isDue());
    Account::Instance()->playerLevel = 4;
    EXPECT_TRUE(isDue());
    Account::Instance()->AddActiveOffer("Pack_Gold");
    EXPECT_FALSE(isDue()) << "it is offered already";
    EXPECT_FALSE(IAPTriggerManager::AreTriggerConditionsMet("COASTER_EDITION_IAP")) << "only the coaster builder counts them";
    EXPECT_FALSE(IAPTriggerManager::AreTriggerConditionsMet("NO_SUCH_OFFER"));
}

}  // namespace
}  // namespace Kelvane::Orvo
