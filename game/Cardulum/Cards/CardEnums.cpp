/*
 * Gives the engine's reflection the value names of the card enums. Each list repeats its enum in
 * CardEnums.h, name for name and in the same order, and carries no numbers of its own. A value
 * that is added, renamed or removed there has to be changed here as well. Since saves keep the
 * numbers, a new value in the middle of an enum would shift the meaning of those already saved.
 */
#include "game/Cardulum/Cards/CardEnums.h"

#include "engine/records/Enum.h"

// The lists hold end markers too: TotalCount here and Count in CoasterTypeEnum, so code that goes
// through the names must expect them. Count is set to 17 in the header, the number OldWestTransit
// has already, so the number alone can't tell those two apart.
REFLECT_ENUM(Kelvane::Orvo::CardRarityEnum, None, Common, Epic, Legendary, Rare, Special, TotalCount)
REFLECT_ENUM(Kelvane::Orvo::CardTypeEnum, None, BaseSet, Blueprint, BYO, Color, FlatRide, Prop, Resto, Shop, SpecialInsert, Station,
             TrackModifier, Train, Utilities, Cart, Stand, Compound, Skin, SeasonPass, ParkExpert)
REFLECT_ENUM(Kelvane::Orvo::CardFamilyEnum, None, BaseSet, Blueprint, BYO, Color, Flat, Modifier, Prop, TrackInsert, Skin, Access)
REFLECT_ENUM(Kelvane::Orvo::CategoryEnum, None, Attraction, Decoration, Customisation)
REFLECT_ENUM(Kelvane::Orvo::SubCategoryEnum, None, Coaster, Ride, Blueprint, Service, Theme, Foliage, Seasonal, Statue, Flag, Compound,
             Classic, SciFi, Western, Color, Restaurant, Shop, Skin, Special)
REFLECT_ENUM(Kelvane::Orvo::FilterEnum, None, Adventure, Classic, Color, Family, FoodAndDrink, Junior, Props, Shop, SpecialInsert, Station,
             SciFi, Thrill, Track, Train, Utilities, Western, Foliage, Jurassic, Xmas, Cart, Stand, Flag, Entertainers, Compound, Wooden,
             Hyper, Metallic, Winged, Dive, Inverted, Accelerator, Vltine, Easter, Summer, Hlwn, Glimmet, Other, Corner, Straight, Plaza,
             JuniorSkin, FamilySkin, ThrillSkin, Statue, Bistro, Aquatube, LogFlume, Rides, Pools, Exibits, SlidesStructure, Pirate,
             Medieval, FairyTale, Corvath, QuintoraSeasonYellow, QuintoraSeasonOrange, QuintoraSeasonGreen, QuintoraSeasonBlue,
             QuintoraSeasonPurple, QuintoraSeasonLightBlue, Quintora, Ombrel, WildMouse, Special, PMW, CNY, Domvar, FOODFRENZY, SHOPS,
             Coastercraze, ENTERTAINER, EXPERT, UTILITY, Steam, Monorail, Dragon, SafariTour, SpeedExpress, OldWestTransit, RideRush,
             Corporation)
REFLECT_ENUM(Kelvane::Orvo::CoasterTypeEnum, None, Wooden, Hyper, Metallic, Winged, Dive, Inverted, Accelerator, Aquatube, LogFlume, Ombrel,
             WildMouse, Steam, Monorail, Dragon, SafariTour, SpeedExpress, OldWestTransit, Count)
REFLECT_ENUM(Kelvane::Orvo::EntertainerTypeEnum, None, Panda, Bunny, WalkingZombie, Shark, Heart, Snowman, Racoon, Alien, Owl, Alligator,
             Quintora, GreaserMouse, Dragon, Sloth, Turtle, Pomwick, Tiger, Knight, Bacon, Dodo, Hippo, Fenwhit, Ferret)
REFLECT_ENUM(Kelvane::Orvo::PackTypeEnum, None, Daily, IAPShop, ResearchAndDev, Reward, Special, Tutorial)
