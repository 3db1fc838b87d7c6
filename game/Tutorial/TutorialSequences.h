#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string_view>
#include <vector>

#include "game/Tutorial/TutorialTables.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// All lessons, as the tables have them. Of two steps with one number the first counts. A lesson that no table has is nowhere in the game's
// way: who asks hears that it is completed.
class TutorialSequences {
public:
    using Step = std::shared_ptr<const TutorialSequenceData>;

    void Load(IGameDataProvider& provider);

    const std::vector<int32_t>& Numbers() const { return order; }      // of the sequences, as they stand in the table: the first one wins
    const std::vector<Step>& StepsOf(int32_t sequence) const;          // in the order of their numbers; none for an unknown sequence
    const std::vector<Step>& StepsOn(std::string_view trigger) const;  // that it begins, in the table's order
    Step Find(int32_t sequence, int32_t step) const;                   // or none
    Step GetNextStep(const TutorialSequenceData& step) const;          // where the lesson goes on now; or none

private:
    bool IsMet(int32_t tutorialConditionId) const;  // false, with an error line, for one that is missing

    std::vector<int32_t> order;
    std::map<int32_t, std::vector<Step>> steps;
    std::map<std::string, std::vector<Step>, std::less<>> byTrigger;
    std::map<int32_t, TutorialConditionData> conditions;
    std::map<int32_t, GameConditionData> gameConditions;
};

}  // namespace Kelvane::Orvo
