#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/DateTime.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

class Countdown;
class Shop;
struct ShopPack;
struct ShopSaveData;

// The offers that begin at a moment in this player's game: at a new level, on the first day, after another bundle, when something could not
// be paid. They run for as long as their pack's `duration` says then. Belongs to the shop, which saves them.
class ShopOffers final : public engine::Object, public IEventObserver {
public:
    static constexpr const char *COASTERS = "CardPack_Coasters", *COASTERS_HALF_PRICE = "CardPack_Coasters_50Off",
                                *LEVEL_UP = "CardPack_Levelup", *FIRST_DAY = "Bundle_Day0Offer_OptionB";
    static constexpr const char* FIRST_DAY_CHOICE[]{"Bundle_Day0Offer_OptionA_Collector", "Bundle_Day0Offer_OptionA_Designer",
                                                    "Bundle_Day0Offer_OptionA_Power", "Bundle_Day0Offer_OptionA_AllIncluded"};

    explicit ShopOffers(Shop& shop);
    void Load(const ShopSaveData& record);
    void Dispose();

    void Begin(const std::string& packId, std::optional<engine::DateTime> start = {});  // from now on, also one that ran before
    void BeginOnce(const std::string& packId);                                          // not one that has run or was bought
    void End(const std::string& packId);
    bool IsRunning(const ShopPack& pack) const { return GetEnd(pack).has_value(); }
    std::optional<engine::DateTime> GetEnd(const ShopPack& pack) const;  // of one that runs, else none

    // Shows how long an offer still runs, and lets all screens hear of its end.
    static void CountTo(Countdown& countdown, engine::DateTime end);

    // The pack for the player's progress that is offered now, or none. The next one begins when it is asked for and its turn has come: one
    // at a time, in the order of ShopSaveData::CARD_PACK_PROGRESSION, and a second time only after a week, on working days.
    std::shared_ptr<const ShopPack> GetProgressionPack();

    // A new level brings its pack, and that for coasters if it unlocks one; once its screen has closed, the first day's offer. Of the three
    // small bundles of the first day each is followed by one with the other two.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    friend ShopSaveData;  // has fields of their own for some of them
    void OnNewLevel(int32_t level);
    bool MayProgressionBeginAgain() const;

    engine::Ref<Shop> shop;
    std::map<std::string, engine::DateTime> starts, ends;  // by pack. Older records don't tell the end
};

}  // namespace Kelvane::Orvo
