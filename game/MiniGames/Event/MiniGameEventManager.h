#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/MiniGames/Event/MiniGameEventTables.h"
#include "game/MiniGames/MiniGameTypes.h"
#include "game/Social/Friends/Leaderboards.h"

namespace Kelvane::Orvo {

struct MiniGameEventLeaderboardSaveData;

// The weekly contest: each week another mini-game brings teddy bears, and who has won the most stands first. The backend counts the weeks,
// ranks the players and gives out the prizes, which InventoryDelivery hands over. There is a manager while the main park is open and the
// feature is on.
class MiniGameEventManager final : public engine::Object, public Manager<MiniGameEventManager, Lifetime::Park> {
public:
    void Load();  // the tables and the record; then it asks the backend which week it is

    // ---- The week
    static MiniGameTypeEnum GetFeaturedGame(engine::DateTime serverTime);  // follows from the calendar alone. All: every game counts
    bool IsUnlocked() const;                                               // the player has the level
    bool HasAnActiveEvent() const;                                         // plays count now. Not before the backend has answered
    bool IsMiniGameSelected(MiniGameTypeEnum game) const;                  // those of this game do
    engine::DateTime GetEnd() const;                                       // in game time; past: nothing is open
    engine::CallbackList<> onChanged;                                      // it opens or closes

    // ---- The player
    void AddScore(int32_t teddyBears);  // 0: took part, too
    bool HasPlayedCurrentEvent() const { return hasPlayedCurrentEvent; }
    bool HasEarnedVozivud() const { return hasEarnedVozivud; }  // in any week

    // ---- The ranking, with the teddy bears as scores. It fails for the week before the first one.
    enum class Week : int32_t { Current, Previous };
    MiniGameTypeEnum GetFeaturedGame(Week week) const;
    void AskTop(Week week, Leaderboards::Answer answer) const;
    void AskAroundPlayer(Week week, Leaderboards::Answer answer) const;

    // ---- The week in which the player last took part: what the prize's pop-up tells
    MiniGameTypeEnum GetLastPlayedGame() const { return lastPlayedGame; }
    // The place, from 1. It waits for the backend, but not long: none then, or when there was no such week.
    engine::Task<std::optional<int32_t>> GetLastPosition();

private:
    friend MiniGameEventLeaderboardSaveData;
    engine::DateTime GetStartOnServer() const;
    engine::DateTime GetEndOnServer() const;
    void Ask(Week week, void (*question)(const Leaderboards::Question&, Leaderboards::Answer), int32_t count,
             Leaderboards::Answer answer) const;
    engine::Task<> Follow();                    // from week to week: asks for the new one, closes the old one, waits for its end
    engine::Task<> CloseWeek(int32_t version);  // with a pack for who stands behind the backend's prizes
    void Save();

    std::shared_ptr<const LeaderboardSettings> settings;
    std::shared_ptr<const MiniGameEventGracePeriods> gracePeriods;
    std::shared_ptr<const MiniGameEventRewards> rewards;
    int32_t unlockLevel = 0;

    std::optional<int32_t> currentVersion;  // of the week; none: the backend has not answered yet
    engine::DateTime nextReset;             // server time
    int32_t lastPlayedVersion = -1;
    MiniGameTypeEnum lastPlayedGame{};
    std::optional<int32_t> lastPosition;
    bool isLastWeekKnown = false;
    bool hasPlayedCurrentEvent = false, hasEarnedVozivud = false;
};

}  // namespace Kelvane::Orvo
