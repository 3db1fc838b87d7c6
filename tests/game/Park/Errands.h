#pragma once
#include <cstdint>
#include <map>
#include <string>

namespace Kelvane::Orvo {

// What a player does in the main park besides building: fetches what waits for him, claims what is done, uses what stands around the park,
// and buys cards for tickets. Remembers the day on which each feature was used for the first time.
class Errands {
public:
    int32_t day = 1;
    bool buysPacks = true;                  // for tickets
    std::map<std::string, int64_t> coins;   // that each has brought or cost
    void Run();                             // all that can be done now
    std::string RunOne(size_t dice);        // one of them, by its name
    static void JoinCorporation();          // the first that takes everybody, some moments later
    void Note(const std::string& feature);  // one that was used elsewhere
    const std::map<std::string, int32_t>& FirstDays() const { return firstDays; }
    std::string TakeNews();  // those of the last time, in one line

private:
    std::map<std::string, int32_t> firstDays;
    std::string news;
};

}  // namespace Kelvane::Orvo
