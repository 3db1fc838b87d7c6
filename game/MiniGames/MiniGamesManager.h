#pragma once
#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "game/Core/Start/Manager.h"
#include "game/MiniGames/MiniGameScore.h"
#include "game/MiniGames/MiniGameTypes.h"
#include "game/Player/Reward.h"
#include "game/SaveManager/LateSave.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

struct BaseCardData;
struct MiniGamesSaveData;
struct Price;

// The prices, best scores and rewards of the mini-games. Each is played at a ride of the main park, and there is a manager while that is
// open. One play is the business of MiniGamesView.
class MiniGamesManager final : public engine::Object, public Manager<MiniGamesManager, Lifetime::Park> {
public:
    static constexpr std::array GAMES{MiniGameTypeEnum::Arcade, MiniGameTypeEnum::FortuneTeller, MiniGameTypeEnum::Hammer,
                                      MiniGameTypeEnum::WaterGun, MiniGameTypeEnum::WhackAMole};  // as they stand on the screen

    void Load();
    void Dispose();  // writes what is pending

    // ---- The rides
    static std::shared_ptr<const BaseCardData> GetRide(MiniGameTypeEnum game);
    static MiniGameTypeEnum GetGame(const std::string& identificationName);     // that a ride's card stands for; Arcade for any other
    static std::string GetName(MiniGameTypeEnum game);                          // for the player; All has one too
    static std::shared_ptr<engine::Picture> GetPicture(MiniGameTypeEnum game);  // its sign
    enum class RideState { Locked, NotOwned, InBox, NotPlaced, NotConnected, Ready };
    static RideState GetRideState(MiniGameTypeEnum game);

    // ---- Playing
    static void OpenSelection(MiniGameTypeEnum game = GAMES[0]);  // the screen to choose from, on this one
    // The first play of a game is free each day; then each costs more than the one before.
    Price GetPrice(MiniGameTypeEnum game) const;
    engine::DateTime GetNextFreePlay() const;  // the next midnight where the player is, in game time
    // Takes the price and opens the game. False where the ride isn't ready or the money is short: the player reads why.
    bool TryPlay(MiniGameTypeEnum game);
    MiniGameScore GetEmptyScore(MiniGameTypeEnum game) const;
    static int32_t GetSeconds(MiniGameTypeEnum game);
    int32_t GetBestScore(MiniGameTypeEnum game) const;  // 0: never played
    std::vector<int32_t> GetBestScores() const;         // by MiniGameTypeEnum, as friends read them

    // ---- The end of a play
    struct Result {
        MiniGameTypeEnum game{};
        int32_t previousBest = 0;
        bool isForEvent = false;      // the weekly event features it: then there are teddy bears too
        std::vector<Reward> rewards;  // one for each mark that was reached
        Reward GetSum() const;        // of all
        bool mayDouble = false;       // for a video: once for each game until the park is opened again
    };
    // Gives what the marks have brought that were reached since the last call: who closes the game in the middle keeps it.
    void GiveMarks(MiniGameTypeEnum game, const MiniGameScore& score);
    // All of it is the player's within the call: money, best score, points for the event. Only then it is shown.
    Result Finish(MiniGameTypeEnum game, const MiniGameScore& score);
    void GiveAgain(MiniGameTypeEnum game, size_t marks);  // for a video: what so many marks have brought

private:
    friend MiniGamesSaveData;
    struct Record {
        int32_t currentPriceIteration = 0, currentHighScore = 0;  // plays since the last midnight; the best points ever
    };
    bool IsDayOver() const;
    void BeginDayIfOver();  // plays are free again, also while the park stays open
    static Result GetPrize(MiniGameTypeEnum game, size_t marks);
    void Give(const Result& result, RewardOrigin shown = RewardOrigin::OwnScreen);
    void WriteRecord();

    std::map<MiniGameTypeEnum, Record> records;
    std::set<MiniGameTypeEnum> doubleRewardOffered;
    size_t givenMarks = 0;           // of this play
    engine::DateTime dayEndsInTime;  // local time
    LateSave save{{this, &MiniGamesManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
