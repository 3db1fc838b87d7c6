/*
 * Turns what the player owns into plain strings and numbers, so that a test can take it at two
 * moments and compare them with ==. It reads the park, the box, the ground and the wallet of the
 * game that is running, so one must be open. A second check asks the tiles themselves who stands
 * on them.
 */
#include "tests/game/ParkEditor/Belongings.h"

#include <gtest/gtest.h>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

Belongings Belongings::Count() {
    Belongings all;
    all.coins = Wallet::Instance()->GetSoftCurrency();
    for (const auto& entity : Park::Instance()->GetParkEntities()) {
        // The bound place, which stays the old one while a finger drags the entity elsewhere.
        const ParkEntity::Placement place = entity->GetBoundPlacement();
        const std::string name = entity->card->identificationName + " " + place.position.ToString() + " " +
                                 std::to_string(static_cast<int>(place.rotation)) + " " + entity->colors.mainColorCardId;
        all.placed.insert(name);
        if (entity->ConnectedToEntrance()) all.connected.insert(name);
        ++all.count[entity->card->identificationName];
    }
    // What is in the box goes into count alone: boxing a building changes placed but leaves count
    // as it was.
    for (const auto& boxed : CardInventory::Instance()->GetAllBoxedParkEntities()) ++all.count[boxed->identificationName];
    const Point size = World::Instance()->Size();
    // Goes row by row, so equal grounds give equal strings. At a width of 64, i = 70 is the tile
    // at x 6, y 1.
    for (int32_t i = 0; i < size.x * size.y; ++i) {
        const WorldBlock& tile = *World::Instance()->GetBlock({i % size.x, i / size.x});
        // The fence goes first: a path with a fence on it is noted by its fence alone. The "f"
        // keeps fence 3 apart from path 3.
        if (tile.IsWalkablePath() || tile.HasFence())
            all.ground +=
                tile.index.ToString() + (tile.HasFence() ? "f" + std::to_string(tile.GetFenceID()) : std::to_string(tile.GetPathID()));
    }
    return all;
}

void Belongings::ExpectSoundTiles() {
    // A tile names one entity. Where two stand on it, the check fails for the one that it does not
    // name.
    for (const auto& entity : Park::Instance()->GetParkEntities())
        for (const WorldBlock* const tile : World::Instance()->GetTilesUnderneathEntity(*entity, entity->GetBoundPlacement().position))
            EXPECT_EQ(tile->GetParkEntity(), entity.get()) << entity->card->identificationName << " shares " << tile->index.ToString();
}

}  // namespace Kelvane::Orvo
