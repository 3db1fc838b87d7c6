#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/CorpTables.h"
#include "game/Corporations/Corporation.h"
#include "game/GameDatabase/TableRows.h"
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

struct CorpCardRequest;
struct CorporationSaveData;

// Knows which corporation the player is in, and the rules of all. Who comes and goes is the business of CorpMembership, which tells it.
class CorporationManager final : public engine::Object, public IEventObserver, public Manager<CorporationManager, Lifetime::Login> {
public:
    CorporationManager();
    void Initialize();  // the game data stand and the player is logged in: reads rules and record, and asks where the player is a member
    const CorpRules& Rules() const { return rules; }

    // ---- What is open to the player. All answer no before there is a manager.
    static bool IsCorpFeatureActive();
    static bool IsChatActive();
    static bool IsMallActive();
    static bool AreCorporationsUnlocked();                              // the player has the level
    static bool ShouldShowElement();                                    // all that, and the main park is open: for the HUD's buttons
    static bool IsGroupBetaAvailableForPlayer();                        // the title data name the players who try out what is new
    static bool IsCorpMallCard(const std::string& identificationName);  // its mall sells it
    static bool IsCardRarityAvailableToDonate(CardRarityEnum rarity);   // some can be given only in a part of the week
    // When a day of giving cards ends, and the mall's offers with it, that holds this time.
    static engine::DateTime GetResetTime(engine::DateTime reference);

    // ---- The player's corporation
    bool IsMember() const { return !playerGroupID.empty(); }
    // As the backend last said. Without an answer nothing changes: no lost connection ever ends a membership.
    std::string playerGroupID;
    // Asks the backend, but not within 90 seconds of the last time, and then answers what is known. All who ask meanwhile share the answer.
    // It is urgent where something was asked for and no answer came: it may have been done.
    void RefreshGroupId(engine::Callback<const std::string&> onKnown = {}, bool isUrgent = false);
    // The player has founded, joined or left one: counts at once, also against a question that is under way.
    void SetGroupId(const std::string& groupId, bool hasFounded = false);

    // As it was last loaded; none until then, or without one. `onOwnChanged` also when a member has come, gone or risen.
    const CorporationPointer& Own() const { return own; }
    void SetOwn(CorporationPointer corporation);  // ignored for one that the player is not in
    std::string OwnRole() const;                  // empty: none, or not loaded yet
    engine::CallbackList<> onOwnChanged;
    // Opens the corporation's page, which asks the members. Answers whether they can be asked.
    bool RequestCard(const CorpCardRequest& request);

    engine::DateTime lastFiringTime;  // the smallest date: never
    std::string unpaidGroupID;        // that the player is founding; it may stand already, and nobody has heard so
    void Save() { save.Request(); }   // the record holds CardDonations' counters too

    // ParkEntered and ParkExited: the corporation is loaded anew every five minutes while a park is open.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    friend CorporationSaveData;
    static constexpr double REFRESH_PAUSE = 90;
    engine::Task<> AskGroupId();
    void AnswerWaiting();
    // Raises PlayerHasCreatedCorp, CorporationJoinedByPlayer or PlayerHasLeftCorp, whoever has brought it about: others may have accepted
    // the player, or sent him away. All that follows the player's corporation hears these. Adds him to the search index too.
    void ChangeGroupId(const std::string& groupId, bool hasFounded);
    engine::Task<> RefreshEveryFiveMinutes();
    void LookAfterOwn();  // who waits at its door, and whether its name can stay
    void AskBetaPlayers();
    void WriteRecord();

    CorpRules rules;
    TableRows<CorpMallCardDropRate> mallCards;
    TableRows<LimitedCardDonationEventData> limitedDonations;
    CorporationPointer own;
    std::vector<engine::Callback<const std::string&>> waiting;
    uint32_t changes = 0;  // an answer to a question from before the last one is void
    bool isAsking = false, mustAskAgain = false, isBetaPlayer = false;
    double lastAnswer = -REFRESH_PAUSE;  // by the engine's clock
    engine::TaskHandle refreshing;
    LateSave save{{this, &CorporationManager::WriteRecord}};
};

}  // namespace Kelvane::Orvo
