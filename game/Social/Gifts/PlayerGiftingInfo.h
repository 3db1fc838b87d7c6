#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/SaveManager/LateSave.h"
#include "game/Social/Gifts/Gift.h"

namespace Kelvane::Orvo {

struct PlayerGiftingInfoSaveData;

// Remembers when gifts went to and came from whom, and says when the player may send the next one: to the same friend only after a while,
// and to so many friends within that time. All times are game times.
class PlayerGiftingInfo final : public engine::Object, public IEventObserver, public Manager<PlayerGiftingInfo, Lifetime::Park> {
public:
    static constexpr int32_t MaximumGiftedPlayers = 25;

    void Load();
    void Dispose();
    const GiftingData& Rules() const { return rules; }

    // When this friend may get one; a moment that has passed: now. Both rules are in it.
    engine::DateTime GetNextGiftTime(const std::string& playerId) const;
    std::optional<engine::DateTime> GetNextGiftTime() const;  // to anybody who has to wait for one; none: nobody has to
    bool CanGiftPlayer(const std::string& playerId) const;
    bool HasReachedGiftingLimit() const;
    int32_t GetNumberOfGiftedPlayers() const;  // of MaximumGiftedPlayers
    static int32_t CountGiftableFriends();     // how many could get one now. None before a park is open
    std::optional<engine::DateTime> GetLastGiftFrom(const std::string& playerId) const;

    // One is on its way to them, which is on the disk when this returns. Until it is known to have arrived, nobody has paid for it.
    void BeginGift(const std::string& playerId);
    void AddPlayerGifted(const std::string& playerId);   // it has arrived
    void AddGiftingPlayer(const std::string& playerId);  // a gift from them was opened

    // ParkEntered and TenMinutesPassed: gifts without an answer are sent again, while the backend takes them for the same.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    friend PlayerGiftingInfoSaveData;
    void WriteRecord();

    GiftingData rules;
    std::map<std::string, engine::DateTime> underWay;         // by player id
    std::map<std::string, engine::DateTime> sent, received;   // by player id. A timer that has run out is no longer in `sent`
    std::shared_ptr<const PlayerGiftingInfoSaveData> record;  // as it was read: what visits brought is kept
    LateSave save{{this, &PlayerGiftingInfo::WriteRecord}};
};

}  // namespace Kelvane::Orvo
