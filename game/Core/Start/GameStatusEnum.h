#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Where the player is. Saves keep the number as the place of the last visit, analytics sends the name.
enum class GameStatusEnum : int32_t { None, ParkHub, MainPark, Scenario, FriendParkVisit, WaterPark, CorpChallenge, BigParkPreview };

// For what holds in some parks only: `SystemManager::IsIn(Parks::Own)`.
enum class Parks : uint32_t {
    Main = 1U << static_cast<uint32_t>(GameStatusEnum::MainPark),
    Scenario = 1U << static_cast<uint32_t>(GameStatusEnum::Scenario),
    Friend = 1U << static_cast<uint32_t>(GameStatusEnum::FriendParkVisit),
    Water = 1U << static_cast<uint32_t>(GameStatusEnum::WaterPark),
    Challenge = 1U << static_cast<uint32_t>(GameStatusEnum::CorpChallenge),
    Preview = 1U << static_cast<uint32_t>(GameStatusEnum::BigParkPreview),
    Own = Main | Scenario | Water,  // the player has built them, and they are saved
    Played = Own | Challenge,       // all but those that are only looked at
    All = Played | Friend | Preview
};

constexpr Parks operator|(Parks some, Parks others) {
    return static_cast<Parks>(static_cast<uint32_t>(some) | static_cast<uint32_t>(others));
}

// The places that a table row is meant for.
enum class GameContextEnum : int32_t { None, ParkHub, MainPark, Scenarios, WaterPark };

}  // namespace Kelvane::Orvo
