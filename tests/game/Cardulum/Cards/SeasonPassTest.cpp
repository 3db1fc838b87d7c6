/*
 * Checks what is read out of names and durations: the season in the name of a season pass, and the
 * level of an expert's contract. Both work on plain objects without an engine, a database or
 * loaded tables.
 */
#include "game/Cardulum/Cards/SeasonPass.h"

#include <gtest/gtest.h>

#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Seasonal/SeasonalManager.h"

using namespace Kelvane::Orvo;

TEST(SeasonPass, TellsItsSeasonByItsName) {
    // A name needs a known season, a year of four digits and a number, in that order. Upper and
    // lower case of the season do not matter, and the number may have three digits. An unknown
    // season and a wrong shape give different errors.
    const struct {
        const char* name;
        FilterEnum season;
        int32_t error;
    } cases[]{{"SeasonPass_Summer_2024_07", FilterEnum::Summer, 1},  // which no calendar has yet
              {"SeasonPass_summer_2024_071", FilterEnum::Summer, 1},
              {"SeasonPass_Nothing_2024_07", FilterEnum::None, SeasonPass::SEASON_NAME_ERROR},
              {"SeasonPass_NonRenew_Summer_2024_07", FilterEnum::None, SeasonPass::CARD_NAME_ERROR},
              {"SeasonPass_Summer_24_07", FilterEnum::None, SeasonPass::CARD_NAME_ERROR},
              {"SeasonPass", FilterEnum::None, SeasonPass::CARD_NAME_ERROR}};
    // No tables are read into this manager, so even a well-formed name is not valid. The error
    // then tells how far the check came.
    const SeasonalManager seasons;
    for (const auto& c : cases) {
        SeasonPass pass;
        pass.identificationName = c.name;
        EXPECT_EQ(pass.PassSeason(), c.season) << c.name;
        int32_t error = 0;
        std::string message;
        EXPECT_FALSE(pass.IsValid({}, seasons, error, message));
        EXPECT_EQ(error, c.error) << c.name << ": " << message;
    }
    // A product id is not a card name: the part NonRenew, refused above, is accepted here, and a
    // plain card name is no product id.
    EXPECT_TRUE(SeasonPass::IsProductIdSeasonPass("com.orvo.SeasonPass_NonRenew_Summer_2024_07"));
    EXPECT_FALSE(SeasonPass::IsProductIdSeasonPass("SeasonPass_Summer_2024_07"));
}

TEST(ParkExpert, KnowsTheLevelOfAContract) {
    ParkExpert expert;
    expert.duration = {60, 120, 240};
    int32_t level = 0;
    // Levels count from 1, in the order of the durations. 119.5 minutes are close enough to 120
    // and give level 2. 122 are too far off, so the answer is false, yet the level is still set to
    // 3, the next longer contract.
    EXPECT_TRUE(expert.TryGetLevelBasedOnDuration(engine::TimeSpan::FromMinutes(119.5), level));
    EXPECT_EQ(level, 2);
    EXPECT_FALSE(expert.TryGetLevelBasedOnDuration(engine::TimeSpan::FromMinutes(122), level));
    EXPECT_EQ(level, 3);
    expert.expertId = ExpertIdEnum::Domvar;
    // The path is built from the name of the expert's id.
    EXPECT_EQ(expert.GetStickerResourcePath(), "Items/ParkExperts/Sticker/DomvarExpert_Sticker");
}
