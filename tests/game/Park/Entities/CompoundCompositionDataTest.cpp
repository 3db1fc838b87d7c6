/*
 * Turns an L of four squares by quarters and compares the grid after each turn.
 */
#include "game/Park/Entities/CompoundCompositionData.h"

#include <gtest/gtest.h>

using namespace Kelvane::Orvo;

TEST(CompoundCompositionData, TurnsByQuarters) {
    CompoundCompositionData data;
    data.lenght = 2;
    data.width = 3;
    data.square = {true, true, true, true, false, false};
    using Grid = CompoundCompositionData::Grid;
    // The flat list is read in rows of three. The fifth grid is the first again, after a full
    // turn.
    const Grid turns[]{
        {{1, 1, 1}, {1, 0, 0}}, {{1, 1}, {0, 1}, {0, 1}}, {{0, 0, 1}, {1, 1, 1}}, {{1, 0}, {1, 0}, {1, 1}}, {{1, 1, 1}, {1, 0, 0}}};
    for (int i = 4; i >= 0; --i) EXPECT_EQ(data.GetCompoundComposition(static_cast<RotationAngleMultiplier>(i)), turns[i]) << i;
}
