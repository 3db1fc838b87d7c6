/*
 * Checks how a gift card revision is chosen from a list of versions: the last row that fits the
 * application's version wins, and a text without such a row leaves the revision as it was, which
 * is 20 at the start.
 */
#include "game/Backend/CloudScriptRevision.h"

#include "engine/core/Format.h"
#include "tests/game/Backend/OnlineTest.h"

namespace Kelvane::Orvo {
namespace {

using CloudScriptRevisionTest = OnlineTest;

// Numbers the rows from 1, so the revision tells which row was taken.
std::string Map(std::initializer_list<const char*> versions) {
    std::string rows;
    int revision = 0;
    for (const char* version : versions)
        rows += (rows.empty() ? "" : ",") + engine::Format("{{\"version\":\"{0}\",\"giftCardRevision\":{1}}}", version, ++revision);
    return R"({"development":[{"version":"3.1.0"}],"release":[)" + rows + "]}";
}

TEST_F(CloudScriptRevisionTest, TakesTheLastRowThatFitsTheApplication) {
    EXPECT_EQ(CloudScriptRevision::GiftCardRevision(), 20);
    Host().device.applicationVersion = "3.1.7";
    // For 3.1.7 the rows 3.1.0 and 3.1.2 fit and 3.2.0 doesn't, so the third row wins.
    EXPECT_TRUE(CloudScriptRevision::RetrieveCloudScriptRevision(Map({"3.0.0", "3.1.0", "3.1.2", "3.2.0"})));
    EXPECT_EQ(CloudScriptRevision::GiftCardRevision(), 3);
}

TEST_F(CloudScriptRevisionTest, KeepsItsRowWhenNoneFits) {
    AllowErrors();
    Host().device.applicationVersion = "3.1.7";
    for (const std::string& text : {Map({"3.0.0", "3.2.0"}), Map({}), std::string("nonsense"), std::string()})
        EXPECT_FALSE(CloudScriptRevision::RetrieveCloudScriptRevision(text)) << text;
    EXPECT_EQ(CloudScriptRevision::GiftCardRevision(), 20);
}

}  // namespace
}  // namespace Kelvane::Orvo
