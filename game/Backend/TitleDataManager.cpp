/*
 * Fetches the game's settings from the backend at the start and applies them in a fixed order,
 * then brings the game data up to date. LoadInformationKeys asks for the entries and
 * ProcessInformationKeys leads them through the steps. A step that returns false has already
 * closed the game or shown its dialog, and the rest is skipped. Later steps rely on earlier ones:
 * the check of the minimum version reads the flag for the bigger park that ApplyValues has set.
 */
#include "game/Backend/TitleDataManager.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/codecs/Base64.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/ZelCorpUtils.h"
#include "game/GameDatabase/GameDataManager.h"
#include "game/L10N/Localization.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* TITLE_DATA_PROBLEM = "error_title_data_problem";

// Just these are asked for, so an entry that a step below reads must be listed here, or it will
// look as if the backend had none. Those that no step reads still travel with the whole answer
// into the status report.
const std::vector<std::string>& InformationKeys() {
    static const std::vector<std::string> keys{"DatabaseVersionDebug",
                                               "DatabaseVersion",
                                               "Seasonal",
                                               "FeatureStates",
                                               "WebStoreCountryAccess",
                                               "isLiveAndroid",
                                               "maintenanceTitleLocId",
                                               "maintenanceMessageLocId",
                                               "maintenanceTime",
                                               "maintenanceWhitelistSegmentIds",
                                               "androidMinVersion",
                                               "cloudScriptRevision",
                                               "resetToEmbeddedDB",
                                               "PlayersToStatusUpload",
                                               "CorporationUserDataRequestDelay",
                                               "SeasonStartTime",
                                               "isBigParkEnabled",
                                               "BiggerParkBetaPlayers",
                                               "bigParkBetaMinVersion"};
    return keys;
}

// Null means that the key is absent, which some steps treat differently from an empty value. The
// pointer leads into `entries` and is good only as long as they are.
const std::string* Find(const DataEntries& entries, const char* key) {
    const auto entry = entries.find(key);
    return entry == entries.end() ? nullptr : &entry->second;
}
// For steps to which an absent entry and an empty one are the same.
std::string ValueOf(const DataEntries& entries, const char* key) {
    const std::string* const value = Find(entries, key);
    return value ? *value : std::string();
}

// The id must match exactly. Null, JSON that is no list and ids that are not texts all mean that
// the player is not in it.
bool Contains(const engine::Json* players, const std::string& playerId) {
    return players && players->is_array() &&
           std::ranges::any_of(players->get_array(), [&](const engine::Json& id) { return id.is_string() && id.get_string() == playerId; });
}

// False when there is no such entry; one that is no list gives an empty list.
template <class Row>
bool TryGetInformationEntries(const DataEntries& entries, const char* key, std::vector<Row>& rows) {
    const std::string* const value = Find(entries, key);
    // An empty value counts as absent, and `rows` keeps what it had.
    if (!value || value->empty()) return false;
    auto read = engine::ReadRecords<Row>(*value);
    // Text that can't be read empties `rows` and still counts as found, so a broken list doesn't
    // stop the start.
    rows = read ? std::move(*read) : std::vector<Row>();
    return true;
}

void CloseGame(const std::string& place) { SystemManager::Instance()->CloseGame(TITLE_DATA_PROBLEM, place); }

}  // namespace

// All of these are in InformationKeys too. A key that is renamed has to change in both lists.
const std::vector<std::string>& TitleDataManager::MaintenanceKeys() {
    static const std::vector<std::string> keys{"isLiveAndroid", "maintenanceTitleLocId", "maintenanceMessageLocId", "maintenanceTime",
                                               "maintenanceWhitelistSegmentIds"};
    return keys;
}

// The digest is written as Base64, so what it is compared with must have the same form.
std::string TitleDataManager::ComputeHash(std::string_view text) { return engine::EncodeBase64(engine::Sha1(text)); }

// `onFail` runs only when the entries can't be fetched. When they arrive but a step refuses them,
// neither callback runs, as that step ends the start by itself.
void TitleDataManager::LoadInformationKeys(engine::Callback<> onSuccess, engine::Callback<const std::string&> onFail) {
    AnalyticsEvent::DatabaseGameStartState();
    GameDataManager::SendReports();
    const auto process = [=, this](const DataEntries& entries) { engine::StartTask(ProcessInformationKeys(entries, onSuccess)); };
    GameServiceFacade::GetCloudDataset(InformationKeys(), {this, process},
                                       {this, [onFail](const services::PlayFabError& error) { onFail(error.GenerateErrorReport()); }});
}

// Each step may end the start with a dialog that closes the game.
engine::Task<> TitleDataManager::ProcessInformationKeys(DataEntries entries, engine::Callback<> onSuccess) {
    if (entries.empty()) {
        CloseGame("TitleDataManager:LoadMinVersion");
        co_return;
    }
    const std::string playerId = SocialPlatformsManager::GetPlayerPlayfabId();
    const auto playersToUpload = engine::ParseJson(ValueOf(entries, "PlayersToStatusUpload"));
    // A missing or unreadable list becomes null here, which means nobody has to report.
    const bool mustUploadStatus = Contains(playersToUpload ? &*playersToUpload : nullptr, playerId);
    // Stands before the steps that can end the start, so the report goes out even when one of them
    // does.
    if (mustUploadStatus) {
        auto report = GameDataManager::UploadStatus(playerId, entries);
        co_await report;
    }
    // Stops at the first step that fails, so no second dialog comes from a later one.
    if (!ApplyDatabaseVersion(entries) || !ApplyCloudScriptRevision(entries) || !ApplyLists(entries)) co_return;
    // Must stay ahead of CheckMinimumVersion, which would otherwise judge by the old value of
    // isBigParkEnabled.
    ApplyValues(entries, playerId);
    if (!CheckMinimumVersion(entries)) co_return;
    auto update = UpdateGameData(playerId, mustUploadStatus);
    co_await update;
    onSuccess();
}

// The version is handed over before UpdateGameData asks whether an update is published. Without a
// readable one the game closes, and the dialog's title is given the value as it was received.
bool TitleDataManager::ApplyDatabaseVersion(const DataEntries& entries) {
    const std::string value = ValueOf(entries, "DatabaseVersion");
    if (const auto version = Version::Parse(value)) {
        GameDataManager::SetOnlineDatabaseVersion(*version);
        return true;
    }
    const std::string message = "Could not obtain database key \"DatabaseVersion\", value = \"" + value + "\".";
    DebugTools::LogError(message);
    AnalyticsEvent::ReportError("databaseLogError", message);
    SystemManager::Instance()->CloseGame(engine::Format(Localized("error_database_version__title"), value));
    return false;
}

// An absent key is fine and leaves the default revision. A key that is there must name a revision
// for this version of the game, so an empty value or one without a match closes it.
bool TitleDataManager::ApplyCloudScriptRevision(const DataEntries& entries) {
    const std::string* const value = Find(entries, "cloudScriptRevision");
    if (!value) {
        engine::Log("CloudScript revision key not found. Using default settings.");
        return true;
    }
    if (!value->empty() && CloudScriptRevision::RetrieveCloudScriptRevision(*value)) return true;
    const std::string message = "[CloudScriptRevision] cannot find a revision matching the version of the application " +
                                engine::Engine::Get().GetHost().GetDevice().applicationVersion;
    DebugTools::LogError(message);
    SystemManager::Instance()->CloseGame({}, message, "Cloud Script Revision", {});
    return false;
}

// The two season values are optional: when absent, what was held before stays, and a start time
// that is no number becomes 0. The two lists are required. If "FeatureStates" is absent or empty,
// "WebStoreCountryAccess" isn't read at all.
bool TitleDataManager::ApplyLists(const DataEntries& entries) {
    if (const std::string* const seasonal = Find(entries, "Seasonal")) seasonalValue = *seasonal;
    if (const std::string* const hours = Find(entries, "SeasonStartTime"))
        seasonStartTimeValue = engine::ParseNumber<int32_t>(*hours).value_or(0);
    if (TryGetInformationEntries(entries, "FeatureStates", featureStates) &&
        TryGetInformationEntries(entries, "WebStoreCountryAccess", webStoreFeatureControls))
        return true;
    CloseGame("TitleDataManager:LoadInformationKeys");
    return false;
}

// Nothing here can stop the start. A delay that is no number changes nothing.
void TitleDataManager::ApplyValues(const DataEntries& entries, const std::string& playerId) {
    if (const auto delay = engine::ParseNumber<float>(ValueOf(entries, "CorporationUserDataRequestDelay")))
        ZelCorpUtils::SetUserDataRequestDelay(*delay);
    const auto reset = engine::ParseJson(ValueOf(entries, "resetToEmbeddedDB"));
    // Only players named in the entry's "players" are affected, by exact id, unlike the beta list
    // below.
    if (reset && Contains(engine::Find(*reset, "players"), playerId)) GameDataManager::ClearValidated();
    // " TRUE " counts as true. Anything else, an absent entry included, turns the bigger park off.
    isBigParkEnabled = engine::SameIgnoringCase(engine::Trim(ValueOf(entries, "isBigParkEnabled")), "true");
}

// The list is written by hand: neither case nor zeros and blanks around an id count.
static bool IsPlayerPartOfBigParkBeta(const DataEntries& entries, const std::string& playerId) {
    const auto plain = [](std::string_view id) {
        std::string text = engine::ToUpper(engine::Trim(id));
        // " 00ab12" is trimmed and raised to "00AB12", then loses its zeros and becomes "AB12".
        // Only those in front go, so "0A10" becomes "A10". For an id of zeros alone the search
        // gives npos, and min turns that into the length, which leaves an empty text.
        return text.erase(0, std::min(text.find_first_not_of("0 "), text.size()));
    };
    const auto beta = engine::ParseJson(ValueOf(entries, "BiggerParkBetaPlayers"));
    const engine::Json* const players = beta ? engine::Find(*beta, "playerIds") : nullptr;
    return players && players->is_array() && std::ranges::any_of(players->get_array(), [&](const engine::Json& id) {
               // The player's own id is brought to the same form, else one that starts with a zero
               // would never match.
               return id.is_string() && plain(std::string_view(id.get_string())) == plain(playerId);
           });
}

// Before everybody may have the bigger park, those who try it out need the version that has it.
bool TitleDataManager::CheckMinimumVersion(const DataEntries& entries) {
    std::string minimum = ValueOf(entries, "androidMinVersion");
    // A beta player for whom no beta version is given falls back to the common minimum.
    if (!isBigParkEnabled && IsPlayerPartOfBigParkBeta(entries, SocialPlatformsManager::GetPlayerPlayfabId()))
        if (const std::string ofBeta = ValueOf(entries, "bigParkBetaMinVersion"); !ofBeta.empty()) minimum = ofBeta;
    // A minimum that can't be read closes the game, since there is nothing to compare with.
    if (!Version::Parse(minimum)) {
        CloseGame("TitleDataManager:LoadMinVersion");
        return false;
    }
    if (GameVersionUtils::IsCurrentVersionValid(minimum)) return true;
    GameVersionUtils::ShowVersionIncompatibilityPopup("popup__min_version__title", "popup__min_version__message_num",
                                                      "TitleDataManager::LoadMinVersion", minimum);
    return false;
}

// Who is to report the state of the game data gets all of it anew, and reports once more.
engine::Task<> TitleDataManager::UpdateGameData(std::string playerId, bool mustUploadStatus) {
    EventSystem::Dispatch<LoadingEvents::GameAssetsDownloading>();
    // Asked before the download starts, so the analytics learn what was published and not what
    // came of it.
    const bool willDownload = GameDataManager::IsUpdatePublished();
    AnalyticsEvent::DatabaseWillDownload(willDownload);
    if (!willDownload && !mustUploadStatus) co_return;
    auto download = GameDataManager::DownloadUpdate(mustUploadStatus);
    if (!co_await download || !mustUploadStatus) co_return;
    // The second report carries no entries, unlike the first.
    auto report = GameDataManager::UploadStatus(std::move(playerId), {});
    co_await report;
}

}  // namespace Kelvane::Orvo
