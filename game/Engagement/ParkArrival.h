#pragma once
#include <cstdint>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Whose turn it is to tell the player something who has just entered a park.
enum class ArrivalTurn : int32_t {
    ScenarioSummary,
    DailyGift,
    // ---- The first of these that has something to tell, and no other
    FirstDayOffer,
    TitleNews,
    InterruptedEdit,  // the game was left while the park was being edited
    DynamicPopup,     // this and the next: one an hour, however often the player goes in and out
    Announcement,
    // ----
    ScenarioSkins,
};

// Greets the player in each park that they enter, with three messages at the most, one after the other: the rewards of an ended season and
// what waits for them (InventoryDelivery), then who has a turn. A message comes at once, or when the one before has closed; who has begun
// something by then is left alone until they rest. What was not said waits for the next entry.
// Who has something to tell enters it from its own source:
//
//     static const bool news = ParkArrival::Add(ArrivalTurn::TitleNews, Parks::Main, [] { return HasNews() && ShowNews(); });
class ParkArrival final : public engine::Object, public Manager<ParkArrival, Lifetime::Park>, public IEventObserver {
public:
    // Asks for its screen through the queue of pop-ups and answers true, or has nothing to tell now.
    using Tell = bool (*)();
    static bool Add(ArrivalTurn turn, Parks parks, Tell tell);  // a second one for the same turn ends the program as it starts

    ParkArrival();
    void Dispose();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ParkEntered, but not in a friend's park

private:
    engine::Task<> Greet();
    engine::Task<> UntilQuiet();
};

}  // namespace Kelvane::Orvo
