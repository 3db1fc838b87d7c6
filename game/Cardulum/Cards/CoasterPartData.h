#pragma once
#include "game/Cardulum/Cards/BaseParkEntityData.h"

namespace Kelvane::Orvo {

// A part of the coasters of one type.
struct BaseCoasterPartData : BaseCardData {
    REFLECTED;
    CoasterTypeEnum coasterType{};

    CoasterTypeEnum GetCoasterType() const override { return coasterType; }
    static bool IsABaseCoasterPart(const BaseCardData* card);  // one of the four that each coaster has
};

// The track: how exciting it is and how long it may be.
struct CoasterBaseSetData : BaseCoasterPartData {
    REFLECTED;
    std::vector<int32_t> excitement, intensity, nausea, lengthBonus;

    int32_t GetMaxExcitementNoModifier() const { return LastOf(excitement); }
    // The level that a longer track needs. -1 when no level up to the last but one allows it.
    int32_t LevelRequiredForLength(float wantedLength, float currentTrackLength, int32_t level) const;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct CoasterTrainData : BaseCoasterPartData {
    REFLECTED;
    std::vector<int32_t> maxCapacity;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct CoasterChainAndBreakData : BaseCoasterPartData {
    REFLECTED;
    std::vector<int32_t> durability;  // -1: never breaks

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
    std::optional<int32_t> GetOwnStatValue(StatEnum stat, int32_t level) const override;
};

// More seats.
struct CoasterTrainModifierData : BaseCoasterPartData {
    REFLECTED;
    std::vector<int32_t> maxCapacity;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// More room for cash.
struct CoasterStationModifierData : BaseCoasterPartData {
    REFLECTED;
    std::vector<int32_t> storage;

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

// A special piece of track.
struct CoasterSpecialInsertData : BaseCoasterPartData {
    REFLECTED;
    std::vector<int32_t> excitement, intensity, nausea, placingLimitation;
    int32_t inversion = 0;
    bool invertedSpline = false;
    std::string file;  // with the points of the track
    int32_t forceAirTime = 0;
    bool isMirroreable = false;

    const std::vector<int32_t>* PlacingLimitation() const override { return &placingLimitation; }

protected:
    std::optional<CardStat> FindStat(StatEnum stat) const override;
};

struct CoasterStationData : CollectiblePEData {
    REFLECTED;
    CoasterTypeEnum coasterType{};
    std::string resourceFolder;  // with the models of the station and the supports

    CoasterTypeEnum GetCoasterType() const override { return coasterType; }
};

// What a ride or chain lasts at a level: -1 in scenarios with unbreakable rides. VIPs have a bonus.
std::optional<int32_t> DurabilityAtLevel(const std::vector<int32_t>& durability, CardTypeEnum cardType, int32_t level);

}  // namespace Kelvane::Orvo
