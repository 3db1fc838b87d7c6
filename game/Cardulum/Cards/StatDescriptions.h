#pragma once
#include <cstdint>
#include <memory>
#include <string_view>

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;
struct StatDescriptionData;
enum class StatEnum : int32_t;

// How a stat is shown where it stands: a card, a season, a value or the card's own bricks may give it another name, picture or text than it
// has in general. None when the tables don't know the stat.
std::shared_ptr<const StatDescriptionData> TryGetStatDescription(const BaseCardData& card, StatEnum stat);
std::shared_ptr<const StatDescriptionData> TryGetStatDescription(const ParkEntity& entity, StatEnum stat);
std::shared_ptr<const StatDescriptionData> TryGetStatDescription(
    std::string_view statId);  // of what has no stat of its own, such as "Load"

}  // namespace Kelvane::Orvo
