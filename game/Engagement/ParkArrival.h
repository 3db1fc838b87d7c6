#pragma once
#include <cstdint>

#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Whose turn it is to tell the player something who has just entered a park.
enum class ArrivalTurn : int32_t {
    // ---- The first of these that has something to tell, and no other
    FirstDayOffer,
    TitleNews,
    InterruptedEdit,  // the game was left while the park was being edited
    Announcement,
    // ---- and once that has closed
    ScenarioSkins,
};

// Greets the player in each park that they enter with one message. In the main park comes first what waits for them (InventoryDelivery), and last
// the skins that they won in scenarios. Who has something to tell enters it from its own source:
//
//     static const bool news = ParkArrival::Add(ArrivalTurn::TitleNews, [] { return HasNews() && ShowNews(); });
class ParkArrival final : public engine::Object, public Manager<ParkArrival, Lifetime::Park>, public IEventObserver {
public:
    // Asks for its screen through the queue of pop-ups and answers true, or has nothing to tell now.
    using Tell = bool (*)();
    static bool Add(ArrivalTurn turn, Tell tell);  // a second one for the same turn ends the program as it starts

    ParkArrival();
    void Dispose();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ParkEntered, but not in a friend's park

private:
    engine::Task<> Greet();
    static bool TellFirst(ArrivalTurn first, ArrivalTurn last);
};

}  // namespace Kelvane::Orvo
