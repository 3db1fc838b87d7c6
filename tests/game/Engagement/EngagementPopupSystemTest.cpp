/*
 * Checks that popup requests read from JSON wait until the game status is the main park, then show
 * one at a time, the next one when the current one is closed. Each test puts its JSON through the
 * parser, and a request reaches the popup system only if parsing succeeds. The system shows it on
 * the panels that come from the base fixture.
 */
#include "game/Engagement/EngagementPopupSystem.h"

#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/L10N/Localization.h"
#include "tests/game/Engagement/EngagementGame.h"

namespace Kelvane::Orvo {
namespace {

class EngagementPopupSystemTest : public EngagementGame {
protected:
    void SetUp() override {
        EngagementGame::SetUp();
        popups = EngagementPopupSystem::Create(panels);
    }
    bool Add(std::string_view json) {
        auto request = PopupRequestUtils::TryGetPopupRequestFromJson(json);
        if (request) popups->AddPopupRequest(*request);
        return request.has_value();
    }
    std::shared_ptr<EngagementPopupSystem> popups;
};

TEST_F(EngagementPopupSystemTest, ShowsOneAfterTheOtherInTheMainPark) {
    const auto texts = EngagementParameterOverrideSystem::Create();
    // With popupId 0 the title "news" is looked up and shows as "Good news" from this override;
    // with popupId 1 the same title shows as it stands.
    texts->AddOverrideRequest({"L10N_en", "news", 1, R"({"strId":"news","strValue":"Good news"})"});
    const auto localization = Localization::Create(nullptr, nullptr, texts, nullptr);
    system->SetCurrentGameStatus(GameStatusEnum::Scenario);
    ASSERT_TRUE(Add(R"({"popupId":0,"popupValue":"{\"title\":\"news\"}"})"));
    ASSERT_TRUE(Add(R"({"popupId":2,"popupValue":"{\"popupName\":\"Sale\"}"})"));
    ASSERT_TRUE(Add(R"({"popupId":1,"popupValue":"{\"title\":\"news\"}"})"));

    EXPECT_EQ(Title(), "");
    system->SetCurrentGameStatus(GameStatusEnum::MainPark);
    EXPECT_EQ(Title(), "Good news");
    // One press leads from the first request to the third: the second, with popupId 2, shows no
    // title and holds nothing up.
    Press("closeButton");
    EXPECT_EQ(Title(), "news");
    Press("closeButton");
    EXPECT_EQ(Title(), "");
}

TEST_F(EngagementPopupSystemTest, RefusesWhatItCannotShow) {
    // The first three texts fail as a whole: empty, cut short, and an id given as text. The other
    // three are sound JSON but have an unknown id 3, no popupValue, or a popupValue that is not
    // JSON itself.
    const std::pair<const char*, const char*> cases[]{
        {"", "Could not convert JSON \"\""},
        {R"({"popupId":)", R"(Could not convert JSON "{"popupId":", details: )"},
        {R"({"popupId":"0","popupValue":"{}"})", ", details: "},
        {R"({"popupId":3,"popupValue":"{}"})", "We should not be getting here, check your DDNA campaign data "},
        {R"({"popupId":0})", "Failed to parse JSON"},
        {R"({"popupId":2,"popupValue":"Sale"})", "Failed JSON deserialization, details: "}};
    for (const auto& [json, error] : cases) {
        ExpectError(error);
        EXPECT_FALSE(Add(json)) << json;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
