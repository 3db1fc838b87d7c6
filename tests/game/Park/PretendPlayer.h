#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <set>
#include <string>

#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;

// Somebody who puts all coins into the open park: streets with rides on both sides, what the guests miss most, and better cards.
class PretendPlayer {
public:
    enum class Habit {
        Careful,    // saves for what earns much
        Greedy,     // takes what pays for itself soonest
        Decorator,  // as the greedy one, after a third of the money has gone into decorations
        Clever,     // as the greedy one, and finishes missions for tickets
    };
    static constexpr int LOOKS_A_MINUTE = 3;

    explicit PretendPlayer(Habit habit);

    using Test = std::function<bool(const BaseCardData&)>;
    bool likesCoasters = false;  // and gives each the track that is made for its kind, not just a wooden one's
    Test mayBuild;               // none: everything. Who has a plan keeps away from what would spoil it
    // The best one of these that can be paid now. False where there is none, or no room for it.
    bool BuildOneOf(const Test& isWanted);
    bool HasForSale(const Test& isWanted);  // that could be paid, had it a place

    // Empties the tills, and buys until there is nothing that is worth its price now. Whether there was something to buy.
    bool Look();
    bool SavesForLand() const { return savesForLand; }  // that costs more than some minutes bring
    std::string Describe() const;                       // the park and its player in one line

    // Where a sensible player would put it: decorations where most rides see them, all else beside a street,
    // services apart from their like.
    static std::optional<Point> FindSite(const ParkEntity& entity);

    const std::set<std::string>& Built() const { return built; }
    bool HasCoaster() const;

private:
    void EmptyTills();
    bool Build();
    bool Upgrade();
    bool BuyLand();
    bool BuyCard();
    static void FinishMissions();
    std::shared_ptr<BaseCardData> Choose() const;
    std::shared_ptr<BaseCardData> ChooseAmong(const Test& isWanted) const;
    double WorthOf(const BaseCardData& card, double price) const;
    bool TryToPlace(const std::shared_ptr<BaseCardData>& card);
    void Place(const std::shared_ptr<ParkEntity>& entity, Point tile);
    double Income() const;  // in the last minute

    const Habit habit;
    double earned[LOOKS_A_MINUTE] = {};  // the last one at its end
    double spent = 0, spentOnDecorations = 0, spentOnServices = 0, spentOnUpgrades = 0, spentOnLand = 0;
    std::set<std::string> built;
    std::set<std::string> tooLarge;  // cards for which there is no room on the land that is there
    bool needsLand = false, savesForLand = false;
};

}  // namespace Kelvane::Orvo
