#pragma once
#include <cstdint>
#include <memory>

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;
struct BlueprintCoasterData;

// How a screen offers a card.
struct CardOffer {
    std::shared_ptr<BaseCardData> card;
    bool inBuildMenu = false;
    bool allowBuildCoasterPart = false;  // inside the coaster builder
    bool isDefaultColorCard = false;
};

// Why a card cannot be built, or be opened by a tap.
enum class BuildRefusal : int32_t {
    None,
    NotInThisMode,      // a landmark's: nothing is said
    CoasterPiece,       // it goes into a coaster, not into the park
    CoasterIncomplete,  // the player lacks some of the coaster's parts
    BlueprintIncomplete,
    PlacingLimit,  // of the card at its level
    ParkFull,
    Locked,  // the player's level is too low
    NotOwnedPart,
    ByAchievement,
    PhotoBooth,  // comes with the first friend
    OutOfSeason,
    Skin,
    CorporationMall,
    NotOwned,
};

// The one place that decides whether a card may be built, or else only be looked at.
BuildRefusal FindBuildRefusal(const CardOffer& offer, bool toBuild);
// Tells the player, or leads to where the card is to be had.
void ExplainBuildRefusal(BuildRefusal refusal, const CardOffer& offer);

// A designed blueprint is as long as it is: the player's base track must have this level for it.
int32_t GetRequiredBaseTrackLevel(const BlueprintCoasterData& blueprint);
bool HasLongEnoughBaseTrack(const BlueprintCoasterData& blueprint);
// In place of the coaster's track now, its special pieces count against their limits like those that are added one by one. False: the
// player was told which card lacks a level.
bool MayLayTrackOf(const BlueprintCoasterData& blueprint, const ParkEntity& coaster);

}  // namespace Kelvane::Orvo
