#pragma once
#include <string>
#include <vector>

namespace Kelvane::Orvo {

// An order for whoever tries the game out, such as "Money: 1000 tickets". It is told its own name,
// so one function serves a list of pop-ups.
struct Cheat {
    std::string group, name;
    void (*run)(const std::string& name) = nullptr;
};

// All cheats, for the DebugPanel. They enter themselves from sources in this folder, so that the game knows nothing of them:
//
//     static const bool added = Cheats::Add([] {
//         return std::vector<Cheat>{
//             {"Money", "1000 tickets", [](const std::string&) { Wallet::Instance()->AddCurrencyOfType(Ticket, 1000); }}};
//     });
class Cheats {
public:
    using List = std::vector<Cheat> (*)();  // asked each time the panel opens
    static bool Add(List list);
    static std::vector<Cheat> GetAll();  // by group and name
    static void Allow();                 // in a build with ORVO_TOOLS
    static bool AreAllowed();            // there, and in versions that no player gets
};

}  // namespace Kelvane::Orvo
