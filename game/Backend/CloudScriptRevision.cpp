/*
 * Holds the cloud script revisions that calls to the backend ask for. Built-in sets for each
 * environment serve as defaults, and RetrieveCloudScriptRevision replaces them with a row from
 * JSON that fits the game's version. InitializeDefaultRevision overwrites whatever is set, so it
 * belongs before the retrieval, not after it.
 */
#include "game/Backend/CloudScriptRevision.h"

#include <ranges>

#include "engine/app/Engine.h"
#include "engine/core/PerRun.h"
#include "engine/resources/Assets.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Version.h"
#include "services/PlayFab/PlayFabClientAPI.h"

REFLECT(Kelvane::Orvo::CloudScriptRevision::RevisionData, version, socialPlatformRevision, friendCodeSystemRevision, giftCardRevision,
        christmasGiftCardRevision, webShopRevision, corpChallengeRevision)
REFLECT(Kelvane::Orvo::CloudScriptRevision::RevisionMap, development, testing, staging, release, databaseTesting)

namespace Kelvane::Orvo {
namespace {

using RevisionData = CloudScriptRevision::RevisionData;
using RevisionMap = CloudScriptRevision::RevisionMap;

const RevisionData DEFAULT_RELEASE_REVISIONS{"3.1.0", 184, 219, 20, 128, 0, 0};
const RevisionData DEFAULT_STAGING_REVISIONS{"3.1.0", 3, 3, 3, 3, 0, 0};
const RevisionData DEFAULT_TESTING_REVISIONS{"3.1.0", 3, 3, 3, 3, 89, 0};
const RevisionData DEFAULT_DEVELOPMENT_REVISIONS{"3.1.0", 3, 3, 3, 3, 0, 221};

// Until one of the two methods below sets something else, Current gives the release revisions.
engine::PerRun<RevisionData> currentRevisions{DEFAULT_RELEASE_REVISIONS};

const std::vector<RevisionData>& RowsOf(const RevisionMap& map, SelectedEnvironment environment) {
    switch (environment) {
        case SelectedEnvironment::Dev:
            return map.development;
        case SelectedEnvironment::Testing:
            return map.testing;
        case SelectedEnvironment::Staging:
            return map.staging;
        // Leaves the switch for the return below it, which also gives the function a result for a
        // value outside the enum.
        case SelectedEnvironment::Release:
            break;
    }
    return map.release;
}

}  // namespace

const RevisionData& CloudScriptRevision::Current() { return *currentRevisions; }

SelectedEnvironment CloudScriptRevision::GetSelectedEnvironment() {
    // A setting that names no member of the enum counts as Release.
    return engine::FindMember<SelectedEnvironment>(services::PlayFabClientAPI::Instance().Settings().Environment)
        .value_or(SelectedEnvironment::Release);
}

void CloudScriptRevision::InitializeDefaultRevision() {
    switch (GetSelectedEnvironment()) {
        case SelectedEnvironment::Dev:
            currentRevisions = DEFAULT_DEVELOPMENT_REVISIONS;
            break;
        case SelectedEnvironment::Testing:
            currentRevisions = DEFAULT_TESTING_REVISIONS;
            break;
        case SelectedEnvironment::Staging:
            currentRevisions = DEFAULT_STAGING_REVISIONS;
            break;
        case SelectedEnvironment::Release:
            currentRevisions = DEFAULT_RELEASE_REVISIONS;
            break;
    }
}

// The current revisions change only when a fitting row is found. On each path that returns false
// they stay as they were, so defaults set earlier remain in use.
bool CloudScriptRevision::RetrieveCloudScriptRevision(std::string_view jsonData) {
    RevisionMap map;
    engine::ReadReport report;
    if (!engine::ReadRecord(jsonData, map, &report)) {
        DebugTools::LogError("[CloudScriptRevision] " + report.error);
        DebugTools::LogError("[CloudScriptRevision] Map field is null");
        return false;
    }
    const std::vector<RevisionData>& rows = RowsOf(map, GetSelectedEnvironment());
    if (rows.empty()) {
        DebugTools::LogError("[CloudScriptRevision] The revision list is empty");
        return false;
    }
    const std::string& version = engine::Engine::Get().GetHost().GetDevice().applicationVersion;
    const auto application = Version::Parse(version);
    // Read from the end, so the last fitting row wins. With rows for 3.1.0, 3.1.4 and 3.2.0, a
    // game of version 3.1.2 skips 3.2.0 and takes 3.1.4.
    for (const RevisionData& row : rows | std::views::reverse) {
        const auto supported = Version::Parse(row.version);
        // Only the major and minor numbers have to agree. A row with an unreadable version is
        // passed over, and if the game's own version can't be read, no row fits and the method
        // ends in the error below.
        if (!application || !supported || application->Major() != supported->Major() || application->Minor() != supported->Minor())
            continue;
        currentRevisions = row;
        return true;
    }
    DebugTools::LogError("[CloudScriptRevision] Cannot find a revision supporting the version {0} of the game.", version);
    return false;
}

std::string CloudScriptRevision::LogRevisionInfo() {
    const RevisionData& r = Current();
    return engine::Format(
        "   [CloudScriptRevision]\nVersion: {0}\nEnvironment: {1}\n - Revisions\nsocial: {2}\nfriend: {3}\ngift: {4}\n"
        "christmas: {5}\nwebShop: {6}\ncorpChallenge: {7}",
        r.version, engine::NameOf(GetSelectedEnvironment()), r.socialPlatformRevision, r.friendCodeSystemRevision, r.giftCardRevision,
        r.christmasGiftCardRevision, r.webShopRevision, r.corpChallengeRevision);
}

}  // namespace Kelvane::Orvo
