#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Core/Device/PlatformTypes.h"

namespace Kelvane::Orvo {

// The revisions of the backend's cloud functions that this version of the game asks for, a number for each group of functions.
class CloudScriptRevision {
public:
    struct RevisionData {
        REFLECTED;
        std::string version;  // of the application
        int32_t socialPlatformRevision = 0, friendCodeSystemRevision = 0, giftCardRevision = 0, christmasGiftCardRevision = 0;
        int32_t webShopRevision = 0, corpChallengeRevision = 0;
    };
    // Rows by environment. The last one that fits the application counts.
    struct RevisionMap {
        REFLECTED;
        std::vector<RevisionData> development, testing, staging, release, databaseTesting;
    };

    static SelectedEnvironment GetSelectedEnvironment();  // as the backend's client is set up
    static void InitializeDefaultRevision();
    // Takes the row of a revision map's JSON that fits the environment and the application. False, with nothing changed, without one.
    static bool RetrieveCloudScriptRevision(std::string_view jsonData);

    static int32_t SocialPlatformRevision() { return Current().socialPlatformRevision; }
    static int32_t FriendCodeSystemRevision() { return Current().friendCodeSystemRevision; }
    static int32_t GiftCardRevision() { return Current().giftCardRevision; }
    static int32_t ChristmasGiftCardRevision() { return Current().christmasGiftCardRevision; }
    static int32_t WebShopRevision() { return Current().webShopRevision; }
    static int32_t CorpChallengeRevision() { return Current().corpChallengeRevision; }

    // For the screen that describes the build, in several lines or in one.
    static std::string LogRevisionInfo();

private:
    static const RevisionData& Current();
};

}  // namespace Kelvane::Orvo
