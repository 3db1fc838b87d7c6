#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

struct BaseCardData;
enum class StatEnum : int32_t;

// How a stat is shown. The name and the description are localization keys.
struct BaseStatDescription {
    REFLECTED;
    StatEnum stat{};
    std::string name, sprite, description;
};

// The general description. What has no stat of its own is found by its key.
struct StatDescriptionData : BaseStatDescription {
    REFLECTED;
    std::string statKey, descriptionWaterPark;
    std::string parameters;      // parted by commas
    std::string affectedCardID;  // the numbers of templates that it concerns, parted by commas
    std::string statFormat;
    int32_t displayOrder = 0;
    bool isShownByBricks = false;  // only where one of the card's bricks says that it shall be
    bool hasSeasonalDescription = false, hasValueDescription = false, hasNameDescription = false;

    std::shared_ptr<engine::Picture> parsedSprite;
    std::vector<std::string> parsedParameters;
    engine::Color color = engine::Color::WHITE;

    void AfterRead();
    const std::string& GetDescription() const;  // that of the park the player is in
    static bool ShouldStatDisplayZero(const BaseCardData* card, StatEnum stat);
};

// What replaces the general description in a season or theme, for a value, or for a card.
struct SeasonalStatDescription : BaseStatDescription {
    REFLECTED;
    FilterEnum season{};
};
struct ValueStatDescription : BaseStatDescription {
    REFLECTED;
    int32_t statValue = 0;
};
struct NameStatDescription : BaseStatDescription {
    REFLECTED;
    std::string identificationName;
};

}  // namespace Kelvane::Orvo
