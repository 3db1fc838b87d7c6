#pragma once
#include <string>
#include <string_view>

namespace Kelvane::Orvo {

struct TutorialSequenceData;

// What must hold in the game before a step begins. Rows name it as `triggerCondition`. Each enters itself from the source of what it asks:
//
//     static const bool hasCard = TutorialConditions::Add("HasCard", [](const std::string& card) { return Owns(card); });
class TutorialConditions {
public:
    using Test = bool (*)(const std::string& parameter);  // empty where the row has none
    static bool Add(const char* name, Test test);         // a second one of a name ends the program as it starts

    // ---- Questions of the tutorial manager
    static bool IsMet(const TutorialSequenceData& step);  // with the player's level. An unknown condition is never met
    static bool IsWithinLevels(const TutorialSequenceData& step);
    static bool IsHere(const TutorialSequenceData& step);  // the player is where it belongs
    // The lesson that it begins speaks of what the player has opened. All others wait until nothing is.
    static bool IsAboutOpenScreen(const TutorialSequenceData& first);
};

}  // namespace Kelvane::Orvo
