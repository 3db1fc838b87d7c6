/*
 * Checks a value that can hold different kinds: it is read back only as the kind it was made from,
 * or for objects as a base class of it. Made from a shared pointer it keeps the object alive, made
 * from a plain one it merely looks at it.
 */
#include "engine/core/Data.h"

#include <gtest/gtest.h>

#include "engine/core/Log.h"

namespace engine {
namespace {

enum class Fruit { Apple };
enum class Tool { Axe };
struct Animal : Object {};
struct Bird : Animal {};
struct Fish : Animal {};

TEST(Data, CountsByExactKind) {
    EXPECT_TRUE(Data(1).As<int32_t>());
    EXPECT_FALSE(Data(1).As<int64_t>());
    EXPECT_FALSE(Data(1).As<bool>());
    EXPECT_TRUE(Data(Fruit::Apple).As<Fruit>());
    EXPECT_FALSE(Data(Fruit::Apple).As<Tool>());
    EXPECT_FALSE(Data(Fruit::Apple).As<int32_t>());
    EXPECT_FALSE(Data(false).IsNone()) << "no is an answer";
    EXPECT_FALSE(Data("").IsNone());
    EXPECT_TRUE(Data().IsNone());
    // The last text is cut out of "parks" and has no zero after its four letters, so its length
    // must be respected.
    for (const Data& text : {Data("park"), Data(std::string("park")), Data(std::string_view("parks").substr(0, 4))})
        EXPECT_EQ(text.Or<std::string>(""), "park");
}

TEST(Data, ReadsObjectsAsWhatTheyDeriveFrom) {
    auto bird = Make<Bird>();
    const Data kept(bird), seen(bird.get());
    EXPECT_EQ(kept.As<Animal>(), bird.get());
    EXPECT_FALSE(kept.As<Fish>());
    const Ref<Bird> ref = bird;
    bird.reset();
    EXPECT_TRUE(ref) << "the data holds it";
    EXPECT_EQ(seen.As<Bird>(), ref.Get());
    auto fish = Make<Fish>();
    const Data lookedAt(fish.get());
    fish.reset();
    // It is empty as soon as the fish is let go, before its memory is freed, and asking again
    // after that must be harmless too.
    EXPECT_TRUE(lookedAt.IsNone());
    FreeRetired();
    EXPECT_FALSE(lookedAt.As<Fish>());
}

TEST(Data, SaysWhatCameInsteadOfWhatWasNeeded) {
    std::string line;
    SetLogSink([&](LogLevel, std::string_view text) { line = text; });
    EXPECT_FALSE(Data(Fruit::Apple).Need<Tool>());
    // The sink refers to a local string, so it is taken back before the test can end.
    SetLogSink({});
    EXPECT_NE(line.find("Tool was needed"), std::string::npos) << line;
    EXPECT_NE(line.find("Fruit came"), std::string::npos) << line;
}

}  // namespace
}  // namespace engine
