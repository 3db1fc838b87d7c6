/*
 * Checks the JSON form of the version information: its layout, the order of its entries, the
 * overall hash, and what is dropped or refused in reading. A hasher that only adds brackets makes
 * its input visible in the expected text.
 */
#include "game/GameDatabase/VersionInfoSaveData.h"

#include <gtest/gtest.h>

using namespace Kelvane::Orvo;

namespace {

// Shows what was hashed.
struct Brackets : IHash {
    // The hashes [s] and [c] are joined and hashed to [[s][c]].
    std::string ComputeHashString(std::string_view content) const override { return "[" + std::string(content) + "]"; }
} const hasher;

// Shop stands before Card, so sorting by key would show. The largest version would come out as -1
// if it were written as signed.
VersionInfoSaveData::Entries TwoEntries() { return {{"Shop", {"Shop", {3}, "[s]"}}, {"Card", {"Card", {UINT32_MAX}, "[c]"}}}; }

}  // namespace

TEST(VersionInfoSaveDataTest, WritesAndReadsItsEntriesInOrder) {
    const VersionInfoSaveData info(*Version::Parse("91.3"), TwoEntries(), hasher);
    const std::string json = engine::WriteRecord(info);
    EXPECT_EQ(json, R"({"databaseVersionSerialized":"91.3","entries":[{"key":"Shop","version":{"version":3},"hash":"[s]"},)"
                    R"({"key":"Card","version":{"version":4294967295},"hash":"[c]"}],"hash":"[[s][c]]"})");
    VersionInfoSaveData read(hasher);
    ASSERT_TRUE(engine::ReadRecord(json, read));
    EXPECT_EQ(read.DatabaseVersion(), Version::Parse("91.3"));
    EXPECT_EQ(read.IndexedEntries(), info.IndexedEntries());
    EXPECT_EQ(engine::WriteRecord(read), json);
}

// Reading succeeds although "91" doesn't give a database version. The hash is kept as it was read,
// not computed again.
TEST(VersionInfoSaveDataTest, EntriesOfNoVersionAreNone) {
    VersionInfoSaveData info(hasher);
    ASSERT_TRUE(engine::ReadRecord(R"({"databaseVersionSerialized":"91","entries":[{"key":"A"}],"hash":"h"})", info));
    EXPECT_TRUE(info.IndexedEntries().empty());
    EXPECT_FALSE(info.DatabaseVersion());
    EXPECT_EQ(info.Hash(), "h");
}

TEST(VersionInfoSaveDataTest, AKeyGivenTwiceIsRefused) {
    VersionInfoSaveData info(hasher);
    EXPECT_FALSE(engine::ReadRecord(R"({"databaseVersionSerialized":"1.0","entries":[{"key":"A"},{"key":"A"}]})", info));
}
