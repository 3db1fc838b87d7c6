#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Player/Reward.h"
#include "game/Seasonal/SeasonalTypes.h"

// What designers write of the seasons. Days are "dd/MM/yyyy".
namespace Kelvane::Orvo {

// A season from its first to its last day. Where two overlap, the first row counts.
struct SeasonCalendarData {
    REFLECTED;
    std::string eventID;  // tells the runs of a season apart
    FilterEnum season{};
    std::string firstActiveDay, endDate;
    bool canTrigger = false;  // false: there is no season on these days, whatever the rows below say
    std::string nameLocId;
    bool visibleInEventCalendar = false;
    std::string popupName;  // the pop-up after the season was loaded anew
};

// A station of a season's track. Those of one event are numbered 1, 2, 3, without gaps.
struct SeasonalMilestoneRewardsData {
    REFLECTED;
    int32_t milestoneValue = 0;  // the number
    int32_t objectiveID = 0;
    std::string stringRewardsID;  // "3,7,12"
    std::string eventID;
    std::vector<int32_t> rewardsID;  // read from it. One that can't be read takes all others with it

    void AfterRead();
};

// What a milestone takes. Its table is "Objective".
struct SeasonObjective {
    REFLECTED;
    int32_t id = 0;
    SeasonalObjectiveEnum type{};
    int32_t amount = 0;
};

// What a milestone brings on both tracks. Its table is "Reward".
struct SeasonReward {
    REFLECTED;
    int32_t id = 0;
    RewardEnum type{};
    int32_t intAmount = 0;
    std::string stringValue, rewardBgImg, rewardFgImg;  // the first names a pack
    RewardEnum seasonPassType{};
    int32_t seasonPassIntAmount = 0;
    std::string seasonPassStringValue, seasonPassRewardBgImg, seasonPassRewardFgImg;

    RewardEnum GetType(RewardTrack track) const { return track == RewardTrack::Paid ? seasonPassType : type; }
    int32_t GetIntAmount(RewardTrack track) const { return track == RewardTrack::Paid ? seasonPassIntAmount : intAmount; }
    const std::string& GetStringValue(RewardTrack track) const { return track == RewardTrack::Paid ? seasonPassStringValue : stringValue; }
    Reward GetReward(RewardTrack track) const { return Reward::Of(GetType(track), GetIntAmount(track), GetStringValue(track)); }
    const std::string& GetPicture(RewardTrack track) const { return track == RewardTrack::Paid ? seasonPassRewardFgImg : rewardFgImg; }
};

// The pack for a video, again and again after so many minutes. Every season needs a row.
struct SeasonalAdData {
    REFLECTED;
    FilterEnum season{};
    int32_t cooldownInMinutes = 0;
    std::string rewardPackID;
};

// The share of a season's cards in packs while it runs.
struct SeasonalCardsWeightPercentageData {
    REFLECTED;
    FilterEnum season{};
    float percentageTakenFromRegularCards = 0;
};

// Days on which cards of up to three seasons drop although none of them runs.
struct OutOfSeasonCardDropData {
    REFLECTED;
    std::string activityPeriods;  // "01/07/2024-31/07/2024,..."; one that can't be read takes all others with it
    float dropRate = 0;
    FilterEnum season1{}, season2{}, season3{};
    std::vector<DateUtils::DateInterval> activeIntervals;

    void AfterRead();
    bool IsActive(engine::DateTime now) const { return DateUtils::IsWithinIntervals(now, activeIntervals); }
    bool HasSeason(FilterEnum season) const {
        return season != FilterEnum::None && (season == season1 || season == season2 || season == season3);
    }
};

}  // namespace Kelvane::Orvo
