/*
 * Holds one table of named getters that tell the player's state, and serves it to two readers.
 * Each getter asks a manager when it is called and gives nothing if that manager isn't there, so
 * the table keeps no state of its own. Events get the values copied into their payload as they are
 * sent, while crash reports get the getters themselves. StartAnalytics ties the table to
 * AnalyticsWrapper by handing it a provider.
 */
#include "game/Analytics/AnalyticsSuperParameterProvider.h"

#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Analytics/DiagnosticHandler.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SecretManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerStatTracker.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {

namespace {

using Value = std::optional<AnalyticsPayloadValue>;  // none: nobody can tell it now

// The getter is a plain function pointer, so the table can be constexpr. Lambdas in it therefore
// can't capture anything.
struct Parameter {
    const char* name;
    Value (*get)();
};

// Null outside the main park even if a simulation runs, so mainParkPeepCount and happiness are
// left out there instead of telling of another park.
const SimulationManager* MainParkSimulation() { return SystemManager::IsPlayingMainPark() ? SimulationManager::Instance() : nullptr; }

// Takes the field as a template argument, which gives each total a function of its own without
// writing one.
template <uint64_t PlayerStatsSaveData::*TOTAL>
Value Total() {
    const PlayerStatTracker* const tracker = PlayerStatTracker::Instance();
    return tracker ? Value(tracker->Totals().*TOTAL) : std::nullopt;
}

// The same for int32_t fields. A pointer to a member has the field's type in its own, so the
// compiler picks the fitting Total by the field named in the table.
template <int32_t PlayerStatsSaveData::*TOTAL>
Value Total() {
    const PlayerStatTracker* const tracker = PlayerStatTracker::Instance();
    return tracker ? Value(tracker->Totals().*TOTAL) : std::nullopt;
}

// The balance at this moment, unlike Total, which reads the tracker's running sums.
template <CurrencyTypeEnum CURRENCY>
Value Current() {
    const Wallet* const wallet = Wallet::Instance();
    return wallet ? Value(wallet->GetCurrencyOfType(CURRENCY)) : std::nullopt;
}

// Checks the slot against those there are: with three slots, activeParkExpert_3 and
// activeParkExpert_4 give nothing.
template <size_t SLOT>
Value Expert() {
    const ExpertsManager* const experts = ExpertsManager::Instance();
    return experts && SLOT < experts->Slots().size() ? Value(experts->Slots()[SLOT].ExpertId) : std::nullopt;
}

using Totals = PlayerStatsSaveData;

// A row added here reaches both events and crash reports. Names must differ, as a later row would
// replace an earlier value of the same name. The name sent and the source can be worded
// differently: goldCurrent reads Coin, aquaCoinsCurrent reads Fame.
constexpr Parameter PARAMETERS[] = {
    {"playerLevel", []() -> Value { return Account::HasInstance() ? Value(Account::GetPlayerLevel()) : std::nullopt; }},
    {"currentGameContext", []() -> Value { return SystemManager::Instance()->CurrentGameStatus(); }},
    {"parkValue",
     []() -> Value {
         // Not bound to the main park: it tells the value of whichever simulation is there.
         const SimulationManager* const simulation = SimulationManager::Instance();
         return simulation ? Value(simulation->GetParkValues().companyValue) : std::nullopt;
     }},
    {"mainParkPeepCount", []() -> Value { return MainParkSimulation() ? Value(MainParkSimulation()->GetPeepsInThePark()) : std::nullopt; }},
    {"happiness", []() -> Value { return MainParkSimulation() ? Value(SimulationManager::GetPeepsSatisfaction()) : std::nullopt; }},
    {"playerIsVIP", []() -> Value { return Account::HasInstance() ? Value(Account::Instance()->IsVIP()) : std::nullopt; }},
    {"playerIsSeasonPass", []() -> Value { return Account::HasInstance() ? Value(Account::Instance()->HasSeasonPass()) : std::nullopt; }},
    {"playerCorpRole",
     []() -> Value {
         const CorporationManager* const corporations = CorporationManager::Instance();
         // No manager means the role is unknown and the key is left out. A manager without
         // membership is an answer, told as the text "none".
         if (!corporations) return std::nullopt;
         return corporations->IsMember() ? corporations->OwnRole() : "none";
     }},
    {"goldTotalEarned", &Total<&Totals::TotalSoftCurrencyEarned>},
    {"goldTotalPurchased", &Total<&Totals::TotalSoftCurrencyPurchased>},
    {"goldTotalSpent", &Total<&Totals::TotalSoftCurrencySpent>},
    {"goldCurrent", &Current<CurrencyTypeEnum::Coin>},
    {"ticketsTotalEarned", &Total<&Totals::TotalHardCurrencyEarned>},
    {"ticketsTotalPurchased", &Total<&Totals::TotalHardCurrencyPurchased>},
    {"ticketsTotalSpent", &Total<&Totals::TotalHardCurrencySpent>},
    {"ticketsCurrent", &Current<CurrencyTypeEnum::Ticket>},
    {"heartsTotalEarned", &Total<&Totals::TotalHeartsEarned>},
    {"heartsTotalPurchased", &Total<&Totals::TotalHeartsPurchased>},
    {"heartsTotalSpent", &Total<&Totals::TotalHeartsSpent>},
    {"heartsCurrent", &Current<CurrencyTypeEnum::Heart>},
    {"aquaCoinsTotalEarned", &Total<&Totals::TotalAquaCoinsEarned>},
    {"aquaCoinsTotalPurchased", &Total<&Totals::TotalAquaCoinsPurchased>},
    {"aquaCoinsTotalSpent", &Total<&Totals::TotalAquaCoinsSpent>},
    {"aquaCoinsCurrent", &Current<CurrencyTypeEnum::Fame>},
    {"activeParkExpert_0", &Expert<0>},
    {"activeParkExpert_1", &Expert<1>},
    {"activeParkExpert_2", &Expert<2>},
    {"activeParkExpert_3", &Expert<3>},
    {"activeParkExpert_4", &Expert<4>},
};

}  // namespace

// Runs through the table in its order. A value that is there replaces what the event set under the
// same name; a missing one leaves the payload as it was.
void AnalyticsSuperParameterProvider::AppendSuperParametersToPayload(AnalyticsPayload& payload) {
    for (const Parameter& parameter : PARAMETERS)
        if (const Value value = parameter.get()) payload[parameter.name] = *value;
}

// Registers a getter for each name, not a value, so each call tells the state of that moment. The
// name stays registered when nothing is known, so the closure falls back to a default value
// instead of leaving it out.
void AnalyticsSuperParameterProvider::AddTo(DiagnosticHandler& crashReports) {
    for (const Parameter& parameter : PARAMETERS)
        crashReports.Register(parameter.name, [get = parameter.get] { return get().value_or(AnalyticsPayloadValue()); });
}

// Without a wrapper this does nothing, and a later call can still start it. The check stands
// before the decryption, so the secrets are only unpacked when they are needed. Both are copied
// into strings for Initialize, which also gets the provider whose table is added to events.
void AnalyticsSuperParameterProvider::StartAnalytics(const std::string& userId) {
    AnalyticsWrapper* const analytics = AnalyticsWrapper::Instance();
    if (!analytics || analytics->WasInitialized()) return;
    const DecryptedSecret key = SecretManager::Decrypt(Secrets::ATTRIBUTION_KEY);
    const DecryptedSecret application = SecretManager::Decrypt(Secrets::ATTRIBUTION_APPLICATION_ID);
    analytics->Initialize(userId, std::string(key.Value()), std::string(application.Value()),
                          std::make_shared<AnalyticsSuperParameterProvider>());
}

}  // namespace Kelvane::Orvo
