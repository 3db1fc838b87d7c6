#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The kinds that cards are sorted by. Tables name them, and saves keep their numbers.

// How rare a card is. TotalCount is no rarity.
enum class CardRarityEnum : int32_t { None, Common, Epic, Legendary, Rare, Special, TotalCount };

// What a card is.
enum class CardTypeEnum : int32_t {
    None,
    BaseSet,
    Blueprint,
    BYO,
    Color,
    FlatRide,
    Prop,
    Resto,
    Shop,
    SpecialInsert,
    Station,
    TrackModifier,
    Train,
    Utilities,
    Cart,
    Stand,
    Compound,
    Skin,
    SeasonPass,
    ParkExpert
};

// Which cards share their rules.
enum class CardFamilyEnum : int32_t { None, BaseSet, Blueprint, BYO, Color, Flat, Modifier, Prop, TrackInsert, Skin, Access };

// The build menu's main tabs.
enum class CategoryEnum : int32_t { None, Attraction, Decoration, Customisation };

// The build menu's tabs below a category.
enum class SubCategoryEnum : int32_t {
    None,
    Coaster,
    Ride,
    Blueprint,
    Service,
    Theme,
    Foliage,
    Seasonal,
    Statue,
    Flag,
    Compound,
    Classic,
    SciFi,
    Western,
    Color,
    Restaurant,
    Shop,
    Skin,
    Special
};

// One list for the build menu's filters, for themes and for seasons.
enum class FilterEnum : int32_t {
    None,
    Adventure,
    Classic,
    Color,
    Family,
    FoodAndDrink,
    Junior,
    Props,
    Shop,
    SpecialInsert,
    Station,
    SciFi,
    Thrill,
    Track,
    Train,
    Utilities,
    Western,
    Foliage,
    Jurassic,
    Xmas,
    Cart,
    Stand,
    Flag,
    Entertainers,
    Compound,
    Wooden,
    Hyper,
    Metallic,
    Winged,
    Dive,
    Inverted,
    Accelerator,
    Vltine,
    Easter,
    Summer,
    Hlwn,
    Glimmet,
    Other,
    Corner,
    Straight,
    Plaza,
    JuniorSkin,
    FamilySkin,
    ThrillSkin,
    Statue,
    Bistro,
    Aquatube,
    LogFlume,
    Rides,
    Pools,
    Exibits,
    SlidesStructure,
    Pirate,
    Medieval,
    FairyTale,
    Corvath,
    QuintoraSeasonYellow,
    QuintoraSeasonOrange,
    QuintoraSeasonGreen,
    QuintoraSeasonBlue,
    QuintoraSeasonPurple,
    QuintoraSeasonLightBlue,
    Quintora,
    Ombrel,
    WildMouse,
    Special,
    PMW,
    CNY,
    Domvar,
    FOODFRENZY,
    SHOPS,
    Coastercraze,
    ENTERTAINER,
    EXPERT,
    UTILITY,
    Steam,
    Monorail,
    Dragon,
    SafariTour,
    SpeedExpress,
    OldWestTransit,
    RideRush,
    Corporation
};

// The coaster types. Count is the number of the last one.
enum class CoasterTypeEnum : int32_t {
    None,
    Wooden,
    Hyper,
    Metallic,
    Winged,
    Dive,
    Inverted,
    Accelerator,
    Aquatube,
    LogFlume,
    Ombrel,
    WildMouse,
    Steam,
    Monorail,
    Dragon,
    SafariTour,
    SpeedExpress,
    OldWestTransit,
    Count = 17
};

// The characters that entertain the queues.
enum class EntertainerTypeEnum : int32_t {
    None,
    Panda,
    Bunny,
    WalkingZombie,
    Shark,
    Heart,
    Snowman,
    Racoon,
    Alien,
    Owl,
    Alligator,
    Quintora,
    GreaserMouse,
    Dragon,
    Sloth,
    Turtle,
    Pomwick,
    Tiger,
    Knight,
    Bacon,
    Dodo,
    Hippo,
    Fenwhit,
    Ferret
};

// Where a card pack comes from.
enum class PackTypeEnum : int32_t { None, Daily, IAPShop, ResearchAndDev, Reward, Special, Tutorial };

}  // namespace Kelvane::Orvo
