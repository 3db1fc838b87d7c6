/*
 * Converts a spline point to its compact saved form and back, and pins down the exact JSON text.
 */
#include "game/CoasterBuilder/Track/SplinePointD.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

TEST(SplinePointDTest, IsSavedWithFiveDecimals) {
    const engine::SplinePoint point{
        engine::SplinePointType::Broken, {-1.234567f, 2.000009f, 0.7f}, {1, 0, 0, 1}, {0, 1, 0}, 2, {1, 1, 1}, {1, 1, 1}, nullptr};
    const SplinePointD saved = SplinePointD::FromSplinePoint(point);
    // Digits after the fifth are cut, not rounded: -1.234567 becomes -1.23456 and 2.000009 becomes
    // 2. The tangents of (1, 1, 1) are not carried over and are written as zero.
    EXPECT_EQ(
        engine::WriteRecord(saved),
        R"({"_type":1,"position":{"x":-1.23456,"y":2,"z":0.7},"color":{"r":1,"g":0,"b":0,"a":1},"normal":{"x":0,"y":1,"z":0},"size":2,)"
        R"("tangent":{"x":0,"y":0,"z":0},"tangent2":{"x":0,"y":0,"z":0}})");
    const engine::SplinePoint read = saved.ToSplinePoint();
    EXPECT_EQ(read.type, point.type);
    EXPECT_TRUE(engine::Same(read.position, {-1.23456f, 2, 0.7f}));
    EXPECT_EQ(read.tangent, engine::Vector3(0));
}

}  // namespace
}  // namespace Kelvane::Orvo
