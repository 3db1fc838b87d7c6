#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "game/Core/Events/Event.h"
#include "game/Missions/MissionTypes.h"

namespace engine {
class Data;
}

namespace Kelvane::Orvo {

class Mission;
struct MissionTable;

// What a mission asks for, and how far the player is. Saved with it.
struct Objective {
    uint64_t counter1 = 0, objective1 = 0;  // done, and to do. Nothing to do: the player could not do anything of the kind now
    uint64_t objective2 = 0;                // what its kind needs besides, such as a satisfaction in per cent
    std::string param;  // the cards that count, by the name of their rarity, type or season; "Any" or empty: all. Or what was counted last
    bool IsValid() const { return objective1 != 0; }
    bool IsReached() const { return IsValid() && counter1 >= objective1; }
};

// Something that the player has done, as an ObjectiveEnum event reports it.
struct ObjectiveStep {
    ObjectiveEnum event{};
    uint64_t amount = 1;  // numbers below 0 count as 0
    std::string subject;  // the card's identification name, the name of a type of cards, or a building's id. Empty: none was told
    static std::optional<ObjectiveStep> Of(const Event& gameEvent, const engine::Data& data);  // none for other events
};

// How missions of a kind find their target, count towards it and say what is to be done. A kind is a few functions and holds nothing
// itself; it enters itself from its source:
//
//     static const bool tap = ObjectiveKind::Add(ObjectiveEnum::Tap, {.draw = &ObjectiveTargets::DrawInRange});
//
// A new one brings its own member, which may also be an event: ENUM_MEMBER(ObjectiveEnum, GuestsOnRides, 101), with EVENT_DATA behind it.
struct ObjectiveKind {
    // Gives the objective a target that the player can reach from where park, money and cards stand now, or leaves it without one. A row
    // about one thing then gets 1, and one of the tutorial its largest, whatever was drawn. None: only such rows can ask for it.
    void (*draw)(const MissionTable& row, Objective& objective) = nullptr;
    ObjectiveEnum event = ObjectiveEnum::None;  // that reports its steps; None: the one of its own name

    // How much a step counts. None: its amount. Steps with another subject than the row's have been passed over before.
    uint64_t (*count)(const MissionTable& row, Objective& objective, const ObjectiveStep& step) = nullptr;
    // For what the park shows at any time, such as its guests: how much there is now. The events then only say when to look.
    uint64_t (*measure)(const MissionTable& row, const Objective& objective) = nullptr;
    // Whether it is done without another step, as when the building stands already. Asked at the start, at each entry to the park, and when
    // something was built.
    bool (*isDone)(const MissionTable& row, const Objective& objective) = nullptr;
    void (*begin)(Mission& mission) = nullptr;  // once, when a new mission has its target

    std::string (*getTextKey)(const MissionTable& row, const Objective& objective) = nullptr;  // none: the row's
    std::string (*format)(uint64_t amount) = nullptr;                                          // none: as a plain number
    bool isPercentage = false;  // its progress has the sign; texts write it themselves

    static bool Add(ObjectiveEnum objective, const ObjectiveKind& kind);  // two of one objective end the program as it starts
    static const ObjectiveKind* Find(ObjectiveEnum objective);            // none: missions can't ask for it
};

}  // namespace Kelvane::Orvo
