// What a crash report says of the game's state. The values are asked anew before each event is reported.
#include "engine/core/Format.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Analytics/DiagnosticHandler.h"
#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Start/UserDefinedSymbols.h"
#include "game/GameDatabase/GameDataManager.h"
#include "game/Park/BigParkConverter.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Tutorial/TutorialManager.h"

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
    for (const auto& [symbol, description] : UserDefinedSymbols::ACTIVE_SYMBOLS_DESCRIPTIONS) text.append(symbol).append("\n");
    return text;
}

}  // namespace

void SystemManager::InitializeDiagnosticHandler() {
    DiagnosticHandler& state = *DiagnosticHandler::Create();
    state.Register("biggerParkEnabled", &BigParkConverter::IsFeatureActive);
    state.Register("cloudScriptRevision", &CloudScriptRevision::LogRevisionInfo);
    state.Register("corpCoin", [] {
        const Wallet* const wallet = Wallet::Instance();
        return wallet ? wallet->GetCurrencyOfType(CurrencyTypeEnum::CorpCoin) : uint64_t{0};
    });
    state.Register("currentSeason", [] {
        const SeasonalManager* const seasons = SeasonalManager::Instance();
        return seasons ? seasons->CurrentSeason() : FilterEnum::None;
    });
    state.Register("defineSymbols", DescribeSymbols);
    state.Register("embeddedDatabaseVersion", [] { return GameDataManager::EmbeddedDatabaseVersion().ToString(); });
    state.Register("featuresState", DescribeFeatures);
    state.Register("firebaseEnabled", [] { return FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_System); });
    state.Register("isPlayerInTutorial", [] { return TutorialManager::IsInSequence() || TutorialManager::IsInStep(); });
    state.Register("playfabEnvironement", &CloudScriptRevision::GetSelectedEnvironment);
    state.Register("playfabID", [] { return PlayerBasicInfo::Instance()->PlayfabId(); });
    state.Register("validatedDatabaseVersion", [] { return GameDataManager::ValidatedDatabaseVersion().ToString(); });
    // What a player without a corporation, missions and lessons has. Whoever brings these registers its own answer in place of this one.
    for (const char* const text : {"corpGroupID", "missionsState", "tutorialStepId"}) state.Register(text, [] { return ""; });
    for (const char* const flag : {"isChatActive", "isPlayerInCorp"}) state.Register(flag, [] { return false; });
    state.Register("tutorialSequenceId", [] { return 0; });
    AnalyticsWrapper::EventQueued().Add({&state, [&state] { state.SetMetadata(); }});
}

}  // namespace Kelvane::Orvo
