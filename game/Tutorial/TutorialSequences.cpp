/*
 * Loads the lesson rows from the game data and finds them by lesson, by step number or by trigger.
 * Load comes first; the lookups merely read what it built. Both maps share the same row objects.
 * GetNextStep picks the step that follows, and IsMet works out the condition on which a jump
 * depends.
 */
#include "game/Tutorial/TutorialSequences.h"

#include <algorithm>
#include <map>

#include "game/Core/DebugTools.h"
#include "game/GameDatabase/IGameDataProvider.h"

namespace Kelvane::Orvo {

void TutorialSequences::Load(IGameDataProvider& provider) {
    // Needed just while loading, since each row gets a copy of its command. emplace doesn't
    // overwrite, so of two commands with one ID the first counts.
    std::map<CommandEnum, SequenceCommandData> commands;
    for (const SequenceCommandData& command : provider.GetNonNullInstances<SequenceCommandData>())
        commands.emplace(command.commandID, command);
    for (const GameConditionData& condition : provider.GetNonNullInstances<GameConditionData>())
        gameConditions.emplace(condition.id, condition);
    for (const TutorialConditionData& condition : provider.GetNonNullInstances<TutorialConditionData>())
        conditions.emplace(condition.id, condition);
    for (const std::shared_ptr<TutorialSequenceData>& row : provider.GetNonNullInstances<TutorialSequenceData>().Copies()) {
        auto& lesson = steps[row->sequence];
        // Checked before the row is entered anywhere, so a rejected one is missing from the
        // trigger lists too.
        if (std::ranges::find(lesson, row->step, [](const Step& s) { return s->step; }) != lesson.end()) {
            DebugTools::LogError("There are two steps {0}/{1}; the first counts", row->sequence, row->step);
            continue;
        }
        if (const auto command = commands.find(row->commandID); command != commands.end()) row->sequenceCommandData = command->second;
        // The list is empty just for a lesson's first row, so each number enters the order once.
        if (lesson.empty()) order.push_back(row->sequence);
        lesson.push_back(row);
        if (!row->sequenceTrigger.empty()) byTrigger[row->sequenceTrigger].push_back(row);
    }
    // Puts the lowest step in front, where ChooseWithoutTrigger expects the first one. The lists
    // by trigger stay in the order of the data.
    for (auto& [number, lesson] : steps) std::ranges::sort(lesson, {}, [](const Step& step) { return step->step; });
}

template <class Map, class Key>
static const std::vector<TutorialSequences::Step>& ListIn(const Map& map, const Key& key) {
    // Lets an unknown key return a reference too, to a list that outlives the call.
    static const std::vector<TutorialSequences::Step> NONE;
    const auto found = map.find(key);
    return found == map.end() ? NONE : found->second;
}
const std::vector<TutorialSequences::Step>& TutorialSequences::StepsOf(int32_t sequence) const { return ListIn(steps, sequence); }
const std::vector<TutorialSequences::Step>& TutorialSequences::StepsOn(std::string_view trigger) const {
    return ListIn(byTrigger, trigger);
}
TutorialSequences::Step TutorialSequences::Find(int32_t sequence, int32_t step) const {
    for (const Step& each : StepsOf(sequence))
        if (each->step == step) return each;
    return nullptr;
}
TutorialSequences::Step TutorialSequences::GetNextStep(const TutorialSequenceData& step) const {
    // With -1, step 3 leads to 4, or to nullptr if there is no 4. With 7, it leads to 7 if the
    // condition is met and otherwise to nullptr; 4 is no fallback.
    if (step.conditionalNextStep == -1) return Find(step.sequence, step.step + 1);
    return IsMet(step.tutorialConditionId) ? Find(step.sequence, step.conditionalNextStep) : nullptr;
}

bool TutorialSequences::IsMet(int32_t id) const {
    const auto condition = conditions.find(id);
    if (condition == conditions.end()) {
        DebugTools::LogError("There is no condition {0} for a step", id);
        return false;
    }
    const auto& [number, parts, one, two] = condition->second;
    bool isMet = true;
    // Joins strictly from left to right, without precedence: true OR true AND false gives false.
    // The first part is joined to the initial true by AND and so stands for itself. No parts at
    // all give true, an unknown part makes the whole false.
    for (size_t i = 0; i < parts.size(); ++i) {
        const auto part = gameConditions.find(parts[i]);
        if (part == gameConditions.end()) return false;
        const bool next = part->second.IsMet();
        const BooleanOperationEnum how = i == 0 ? BooleanOperationEnum::AND : i == 1 ? one : two;
        if (how == BooleanOperationEnum::AND) isMet = isMet && next;
        if (how == BooleanOperationEnum::OR) isMet = isMet || next;
        if (how == BooleanOperationEnum::XOR) isMet = isMet != next;
    }
    return isMet;
}

}  // namespace Kelvane::Orvo
