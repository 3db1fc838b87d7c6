// What developers look at outside the game: texts in the folder of its data.
#include "engine/app/Engine.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/host/Host.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/DebugTools/Cheats.h"
#include "game/DebugTools/SaveReport.h"

namespace Kelvane::Orvo {

namespace {

constexpr const char *SAVES = "SaveReport.txt", *WEIGHTS = "CardWeights.txt";

engine::Files& DataFiles() { return engine::Engine::Get().GetHost().DataFiles(); }

void Write(const char* file, const std::string& text) {
    const bool isWritten = DataFiles().Write(file, text) == engine::FileResult::Ok;
    // A failure shows up only in the log; callers get no result.
    engine::Log(engine::Format(isWritten ? "{0} is written" : "{0} can't be written", file));
}

// How likely each card is in each pack, for the player as they are now.
void WriteWeights(const std::string&) {
    std::string text;
    for (const auto& pack : CardPack::CardPackDatabase()) {
        // The cards are gone through twice, because each percentage needs the pack's whole sum:
        // weights of 3 and 1 add up to 4 and give 75 and 25 percent.
        int64_t sum = 0;
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase) sum += card->GetWeight(pack.get());
        text += engine::Format("PACK \"{0}\"\n\n", pack->identificationName);
        // Cards of weight 0 are left out. A pack with nothing but such cards gets its heading
        // alone, and the division by sum isn't reached.
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
            if (const int32_t weight = card->GetWeight(pack.get()))
                text += engine::Format("    CARD \"{0}\"; WEIGHT = {1}; PERCENT = {2}\n", card->identificationName, weight,
                                       100.0 * weight / static_cast<double>(sum));
        text += "\n\n\n";
    }
    Write(WEIGHTS, text);
}

void TakeSaves(const std::string&) {
    std::string report;
    // This is the same file that the first cheat writes, so a report from another device has to be
    // put in the data folder under that name.
    if (DataFiles().Read(SAVES, report) != engine::FileResult::Ok) return engine::Log("There is no SaveReport.txt");
    // An empty answer means success. Otherwise it is the reason, which is logged, and the game
    // isn't ended.
    const std::string hindrance = SaveReport::Restore(report);
    if (!hindrance.empty()) return engine::Log(hindrance);
    engine::Engine::Get().Quit();  // it begins with them at the next start
}

}  // namespace

static const bool reports = Cheats::Add([]() -> std::vector<Cheat> {
    // The report is written when the cheat is pressed, not when the panel asks for the list.
    return {{"Reports", "All saves into SaveReport.txt", [](const std::string&) { Write(SAVES, SaveReport::Write()); }},
            {"Reports", "The saves of SaveReport.txt, and end", &TakeSaves},
            {"Reports", "Each pack's cards into CardWeights.txt", &WriteWeights}};
});

}  // namespace Kelvane::Orvo
