/*
 * Gives the profanity filter harmless and bad names and checks both its answer and the words it
 * reports, then repeats a bad one with a list that can't be loaded.
 */
#include "game/Social/ProfanityManager.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using ProfanityManagerTest = EngineTest;

TEST_F(ProfanityManagerTest, FindsWordsThatAreSpacedOut) {
    ProfanityManager filter;
    filter.Initialize("Profanity/BWF");
    // The leftover entry proves that a call empties the list even when it finds nothing.
    std::vector<std::string> found{"left over"};
    EXPECT_FALSE(filter.ContainsProfanity("Anna's Park", found));
    EXPECT_TRUE(found.empty());
    EXPECT_TRUE(filter.ContainsProfanity("You w a n k e r", found));
    EXPECT_EQ(found, std::vector<std::string>{"wanker"});
    EXPECT_TRUE(filter.ContainsProfanity("WANKER", found));
    EXPECT_EQ(found.size(), 2u);  // as typed and without blanks
}

TEST_F(ProfanityManagerTest, LetsAllPassWithoutAList) {
    ExpectError("list of bad words");
    ProfanityManager filter;
    filter.Initialize("Profanity/Missing");
    std::vector<std::string> found;
    EXPECT_FALSE(filter.ContainsProfanity("wanker", found));
}

}  // namespace
}  // namespace Kelvane::Orvo
