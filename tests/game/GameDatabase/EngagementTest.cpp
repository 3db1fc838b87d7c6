/*
 * Checks how an engagement writes its request and how it keeps the raw answer beside the parsed
 * one.
 */
#include "game/GameDatabase/Engagement.h"

#include <gtest/gtest.h>

using namespace Kelvane::Orvo;

TEST(Engagement, AsksWithItsParameters) {
    Engagement engagement("gameLaunched");
    // A name added twice keeps its first place and its last value, so level is sent once, as 6.
    engagement.AddParam("level", 5).AddParam("level", 6).AddParam("name", std::string("Zoë")).AddParam("at", engine::DateTime(2024, 3, 5));
    engagement.AddParam("more", Params().AddParam("paid", true));
    EXPECT_EQ(engine::WriteJson(engagement.AsDictionary()),
              R"({"decisionPoint":"gameLaunched","flavour":"engagement","parameters":{"level":6,"name":"Zoë",)"
              R"("at":"2024-03-05 00:00:00.000","more":{"paid":true}}})");
    const Params parameters = Params().AddParam("level", 5);
    EXPECT_EQ(*parameters.GetParam("level"), 5);
    EXPECT_FALSE(parameters.GetParam("name"));
    EXPECT_THROW(Engagement(""), std::invalid_argument);
    EXPECT_THROW(engagement.AddParam("", 1), std::invalid_argument);
}

TEST(Engagement, KeepsAnAnswerThatIsNoObject) {
    Engagement engagement("parkLaunch");
    engagement.SetRaw(R"({"parameters":{"a":1}})");
    EXPECT_TRUE(engagement.JSON.contains("parameters"));
    // A list, a cut text and an empty one: each stays readable as raw text, while the object
    // parsed before must be gone from JSON.
    for (const char* text : {"[1]", "{\"a\":", ""}) {
        engagement.SetRaw(text);
        EXPECT_EQ(engagement.Raw(), text);
        EXPECT_TRUE(engagement.JSON.empty()) << text;
    }
}
