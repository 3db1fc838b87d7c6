#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Park/Landmarks/LandmarksManagerTypes.h"

namespace Kelvane::Orvo {

class Timer;
struct BaseCardData;
struct LandmarksSaveData;

// Fetches copies of a card that the player has ordered for hearts. Each change of its state raises OnHeliportStateChanged.
class Heliport final : public engine::Object {
public:
    void LoadHeliport(const LandmarksSaveData& record);
    void WriteTo(LandmarksSaveData& record) const;

    HeliportViewState CurrentState() const;
    std::shared_ptr<BaseCardData> GetOrderedCard() const;  // none without an order, or when the game knows the card no more
    int32_t CardsBeingFetchedCount() const;                // what was ordered, or more if the experts have got better
    std::optional<engine::TimeSpan> GetHelicopterEndsIn() const;

    // False when nothing was ordered: too few hearts, or the player has no use for more copies and is asked first.
    bool SendHelicopter(const std::shared_ptr<BaseCardData>& card, bool isConfirmed = false);
    bool SpeedUpTime();  // for tickets
    void ClaimCard();    // with a ceremony. For a card that the game knows no more the hearts come back

private:
    bool DoSendHelicopter(const std::shared_ptr<BaseCardData>& card);
    void Fly();  // until its end
    void OnArrived();

    std::string cardIdentificationName;  // empty without an order
    int32_t cardsBeingFetchedCount = 0, heartsPaid = 0;
    engine::DateTime endTime;
    std::shared_ptr<Timer> flight;  // none on the ground
};

}  // namespace Kelvane::Orvo
