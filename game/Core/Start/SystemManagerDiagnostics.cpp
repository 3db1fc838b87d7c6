// What a crash report says of the game's state. The values are asked anew before each event is reported.
#include "engine/core/Format.h"
#include "game/Analytics/AnalyticsSuperParameterProvider.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Analytics/DiagnosticHandler.h"
#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Start/UserDefinedSymbols.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorporationManager.h"
#include "game/GameDatabase/GameDataManager.h"
#include "game/Missions/Mission.h"
#include "game/Missions/MissionManager.h"
#include "game/Park/BigParkConverter.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTables.h"

namespace Kelvane::Orvo {
namespace {

std::string DescribeFeatures() {
    std::string text;
    for (const FeatureState& state : TitleDataManager::Instance()->FeatureStates())
        text += engine::Format("[{0} : {1}]\n", state.featureName, state.enabled);
    return text;
}
std::string DescribeSymbols() {
    std::string text;
    // Only the symbols' names go into the text, one to a line; the descriptions stay out.
    for (const auto& [symbol, description] : UserDefinedSymbols::ACTIVE_SYMBOLS_DESCRIPTIONS) text.append(symbol).append("\n");
    return text;
}
std::string DescribeMissions() {
    std::string text;
    // A report may be asked for before the loading steps have made the MissionManager; the text is
    // empty then.
    if (!MissionManager::HasInstance()) return text;
    for (const auto& mission : MissionManager::Instance()->Missions())
        if (mission) text += engine::Format("[{0} : {1}]\n", mission->Row().missionId, engine::ToText(mission->State()));
    return text;
}

}  // namespace

// Registers functions, not values, because this runs before the loading graph starts and many
// managers are still to come. Whatever a function asks may be missing when it is called, so new
// entries need an answer for that case too.
void SystemManager::InitializeDiagnosticHandler() {
    // Only a reference is kept here, so the handler has to live as long as the listener at the end
    // of this method, which uses it.
    DiagnosticHandler& state = *DiagnosticHandler::Create();
    state.Register("biggerParkEnabled", &BigParkConverter::IsFeatureActive);
    state.Register("cloudScriptRevision", &CloudScriptRevision::LogRevisionInfo);
    state.Register("corpCoin", [] {
        // Without a wallet the amount is 0, which a report can't tell from a wallet that has no
        // such coins.
        const Wallet* const wallet = Wallet::Instance();
        return wallet ? wallet->GetCurrencyOfType(CurrencyTypeEnum::CorpCoin) : uint64_t{0};
    });
    state.Register("currentSeason", [] {
        // The pointer is fetched once, so the test and the call concern the same manager; without
        // one the season is None.
        const SeasonalManager* const seasons = SeasonalManager::Instance();
        return seasons ? seasons->CurrentSeason() : FilterEnum::None;
    });
    state.Register("defineSymbols", DescribeSymbols);
    state.Register("embeddedDatabaseVersion", [] { return GameDataManager::EmbeddedDatabaseVersion().ToString(); });
    state.Register("featuresState", DescribeFeatures);
    state.Register("firebaseEnabled", [] { return FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_System); });
    // No current step means that no tutorial is running. The entries for the sequence and the step
    // then give 0 and an empty text.
    state.Register("isPlayerInTutorial", [] { return TutorialManager::CurrentStep() != nullptr; });
    state.Register("playfabEnvironement", &CloudScriptRevision::GetSelectedEnvironment);
    state.Register("playfabID", [] { return PlayerBasicInfo::Instance()->PlayfabId(); });
    state.Register("validatedDatabaseVersion", [] { return GameDataManager::ValidatedDatabaseVersion().ToString(); });
    state.Register("corpGroupID", [] { return CorporationManager::HasInstance() ? CorporationManager::Instance()->playerGroupID : ""; });
    // The first test keeps IsMember from being asked of a manager that isn't there; the answer is
    // then false, as for a player who is no member.
    state.Register("isPlayerInCorp", [] { return CorporationManager::HasInstance() && CorporationManager::Instance()->IsMember(); });
    // Tells whether there is a ChatSystem, not whether anybody is using it.
    state.Register("isChatActive", &ChatSystem::HasInstance);
    state.Register("missionsState", DescribeMissions);
    state.Register("tutorialSequenceId", [] { return TutorialManager::CurrentStep() ? TutorialManager::CurrentStep()->sequence : 0; });
    // A text and not a number, so that a missing step, "", can be told from a step 0, "0".
    state.Register("tutorialStepId",
                   [] { return TutorialManager::CurrentStep() ? std::to_string(TutorialManager::CurrentStep()->step) : ""; });
    AnalyticsSuperParameterProvider::AddTo(state);
    // Each queued event has the handler set its metadata again, so the functions registered above
    // run many times in a session and should stay quick and change nothing. The listener is bound
    // to the handler, whose reference it captures.
    AnalyticsWrapper::EventQueued().Add({&state, [&state] { state.SetMetadata(); }});
}

}  // namespace Kelvane::Orvo
