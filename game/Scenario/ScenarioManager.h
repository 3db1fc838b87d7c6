#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Core/Start/Manager.h"
#include "game/Scenario/ScenarioManagerTypes.h"

namespace Kelvane::Orvo {

class Scenario;
class Timer;
enum class LandmarkMarkerEnum : int32_t;
struct Reward;

// Leads the player through the scenarios: parks of their own, played for some days, with three goals. There is one run at a time. It goes
// on while the player is elsewhere, until it is claimed or given up on the map between the parks. One whose row is missing in today's
// tables waits for it, with its park. What a step changes is done and on its way to the disk when the call returns; nothing here waits for
// the backend.
class ScenarioManager final : public engine::Object, public Manager<ScenarioManager> {
public:
    void Load();     // the account stands: the run that it names goes on
    void Dispose();  // another account may come

    // ---- The run
    std::shared_ptr<Scenario> currentScenario;  // or none
    static ScenarioType GetCurrentId();         // its, or None
    void StartScenario(ScenarioType scenario);  // begins one, or goes on with the one that there is: then its park can be opened
    static uint64_t CountCoinsInPark();         // all cash in the open park, and what its buildings are sold for
    void TakeHome();                            // leaves the park for good, with these coins. A run that still goes on is over with this
    bool IsReadyToClaim() const;                // the player has come home from it, and the map asks to claim it
    Reward GetReward() const;                   // what claiming pays: the goals that were reached, what each run pays, and the coins
    void ClaimScenario(const engine::Vector3& from);  // pays it, from a place on the screen, and notes the medals. The park is gone then
    void CancelScenario();                            // the same without any pay or medal

    engine::CallbackList<> onScenarioEnded;  // its time is over: the park editor puts down what is in hand
    engine::CallbackList<> onChanged;        // the run began, ended, was claimed or given up, or one of its goals has come further

    // ---- All scenarios
    static int32_t GetResult(ScenarioType scenario);  // how many goals, and so medals, the player has won there; -1: never finished
    static int32_t GetCompletedScenarioCount();       // how many the player has finished at least once
    ScenarioProgress GetProgress(ScenarioType scenario) const;
    static void OpenScenarioSummaryPopup();  // what the current one is about

    // ---- The scenario that is being played. Outside of one the questions have the answers of a normal park.
    static std::shared_ptr<Scenario> GetPlayedScenario();  // or none
    static bool IsCurrentScenarioCompleted();
    static bool AreRidesUnbreakable();
    static bool CanBuildPaths();
    static bool ValidatePathBuilding();  // the same, and tells the player when not
    static bool CanChangeEntitiesPrice();
    static bool ForceFreeRides();
    static bool IsLandmarkAvailable(LandmarkMarkerEnum landmark);
    static void SetGatherCoinsAmountGoal(uint64_t collected);  // coins from a building or the entrance: goals count them
    void WatchGoals(bool isParkOpen);                          // called as its park opens and closes

    // The name of the current scenario, by which its tables and saves are found. Empty without one.
    static std::string GetCurrentScenarioIdentificationName();

private:
    void GoOn();  // with the newest run that today's tables know
    void ReadRecord();
    void Save();
    void WatchTime();  // ends the run when its time is over, also if that was long ago
    void Complete();
    void End();                      // there is nothing left of the run and its park
    static void DeleteParkFiles();   // of all that is not under way, here and at the backend; the backup keeps those of none
    engine::Task<> MeasureGoals();   // once a second, but not while the player rearranges the park
    static void PayFameOfOldRuns();  // for accounts from before scenarios paid fame

    std::shared_ptr<Timer> timer;
    engine::TaskHandle measuring;
    // None: not home yet. It is not saved: who stops the game before claiming finds the coins in the park again.
    std::optional<uint64_t> coinsToCollect;
};

}  // namespace Kelvane::Orvo
