#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/Challenge/CorpChallengeTables.h"
#include "game/GameDatabase/TableRows.h"
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

class Timer;
struct CorpChallengeSaveData;

// Knows which challenge the corporations take part in, and for which corporation the player does. It tells the others when that changes:
// the stars and rewards are CorpChallengeProgress, then there are the missions, the marketing campaign and the buildings of the challenge's
// park.
class CorpChallengeService final : public engine::Object, public IEventObserver, public Manager<CorpChallengeService, Lifetime::Login> {
public:
    void Initialize();  // the tables, the wallet and the player's corporation stand: reads the record

    // ---- The challenge. Until its soft end stars are earned and given; from then to its hard end rewards are still claimed.
    const CorpChallengeElement* Current() const;  // or none
    bool IsEarning() const;
    // The stars that open its rewards to a member. None: its row has gone.
    std::optional<uint64_t> GetLeastContribution(const std::string& challengeId) const;
    bool IsUsable() const;             // there is one, the feature is on, and the player is in a corporation
    engine::CallbackList<> onChanged;  // another challenge, another corporation, or the soft end
    // As IsUsable; where the answer is no, the player reads why.
    static bool CheckUsable();

    // From the hub into the challenge's park. The corporation's stars come first, since the buildings follow from them; without them the
    // player stays where they are, and reads why.
    static engine::Task<> EnterPark();
    static std::optional<std::string> LoadParkFile(const std::string& name);  // "World" or "Park", as the current challenge has it
    static void ShowHelp(int32_t viewID);                                     // opens on the page for this view

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // the player has come into a corporation, or left it
    void Save() { save.Request(); }  // the record holds the stars, the rewards and the campaign too. Not before it was read

private:
    friend CorpChallengeSaveData;
    // Looks which challenge and which corporation count now, and tells the others what is new. Nothing happens when all is as before, so
    // whoever learns of a change calls it. It comes again by itself at the challenge's next date.
    void Follow();
    const CorpChallengeElement* FindAt(engine::DateTime now) const;
    const CorpChallengeElement* Find(const std::string& id) const;
    void ArmTimer(engine::DateTime now);
    void SendHome();  // out of the challenge's park: it is over, or it was another corporation's
    void WriteRecord();

    TableRows<CorpChallengeElement> challenges;
    // For which the player's stars, rewards and missions count; both empty while they take part in none.
    std::string challengeId, groupId;
    std::optional<engine::DateTime> hardEnd;  // of that challenge, as last known
    bool isEarning = false;                   // as last told
    std::shared_ptr<Timer> timer;
    LateSave save{{this, &CorpChallengeService::WriteRecord}};
};

}  // namespace Kelvane::Orvo
