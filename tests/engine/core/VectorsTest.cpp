/*
 * Checks rotations, movement and colours in a left-handed space with x to the right, y up and z
 * forward. Rotations are judged mostly by where they send the basic directions, because different
 * angles can describe the same turn. Inputs without a clear answer, such as a zero direction or
 * opposite vectors, must still give usable results.
 */
#include "engine/core/Vectors.h"

#include <gtest/gtest.h>

#include "engine/core/Random.h"

namespace engine {
namespace {

// The limit applies to the distance between the points, not to each coordinate.
void ExpectNear(const Vector3& a, const Vector3& b, float most = 1e-4f) {
    EXPECT_LT(glm::length(a - b), most) << a.x << " " << a.y << " " << a.z << " is not " << b.x << " " << b.y << " " << b.z;
}

TEST(Vectors, TurnsLeftHanded) {
    ExpectNear(FromEulerAngles({0, 90, 0}) * FORWARD, RIGHT);
    ExpectNear(FromEulerAngles({90, 0, 0}) * FORWARD, -UP);
    ExpectNear(FromEulerAngles({0, 0, 90}) * RIGHT, UP);
    // z first, then x, then y: right goes up, then forward, then right.
    ExpectNear(FromEulerAngles({90, 90, 90}) * RIGHT, RIGHT);
    // The axis need not have length 1.
    ExpectNear(AngleAxis(90, {0, 2, 0}) * FORWARD, RIGHT);
}

TEST(Vectors, EulerAnglesReadBack) {
    // Angles read back from 0 up to 360, so -30 becomes 330. A turn of 120 about x returns as 60
    // with y and z at 180, which is the same rotation. At x = 90 the other two axes fall together,
    // and y takes the whole turn.
    const std::pair<Vector3, Vector3> cases[] = {{{30, 40, 50}, {30, 40, 50}}, {{-30, 300, 0}, {330, 300, 0}},
                                                 {{0, 0, 0}, {0, 0, 0}},       {{90, 20, 0}, {90, 20, 0}},
                                                 {{0, 180, 0}, {0, 180, 0}},   {{120, 0, 0}, {60, 180, 180}}};
    for (const auto& [set, read] : cases) ExpectNear(ToEulerAngles(FromEulerAngles(set)), read, 0.05f);
    Random random(3);
    for (int i = 0; i < 100; ++i) {
        const Quaternion turn = FromEulerAngles(Vector3(random.Value(), random.Value(), random.Value()) * 360.f);
        const Quaternion again = FromEulerAngles(ToEulerAngles(turn));
        // Comparing two directions is enough, since forward and up fix the third.
        ExpectNear(again * FORWARD, turn * FORWARD, 1e-3f);
        ExpectNear(again * UP, turn * UP, 1e-3f);
    }
}

TEST(Vectors, LooksAlongADirection) {
    const Quaternion look = LookRotation({1, 1, 0});
    ExpectNear(look * FORWARD, glm::normalize(Vector3(1, 1, 0)));
    ExpectNear(look * RIGHT, -FORWARD);
    // Straight down runs along the up axis, so the two give no sideways direction; the look must
    // hold all the same.
    ExpectNear(LookRotation({0, -3, 0}) * FORWARD, -UP);
    ExpectNear(LookRotation({0, 0, 0}) * FORWARD, FORWARD);
    // Opposite vectors have a zero cross product, so the axis must be found another way.
    ExpectNear(RotationBetween(UP, -UP) * UP, -UP);
    ExpectNear(RotationBetween({2, 0, 0}, {0, 0, 5}) * RIGHT, FORWARD);
}

TEST(Vectors, MeasuresAndMoves) {
    EXPECT_FLOAT_EQ(SignedAngle(FORWARD, RIGHT, UP), 90);
    EXPECT_FLOAT_EQ(SignedAngle(RIGHT, FORWARD, UP), -90);
    EXPECT_EQ(AngleBetween(UP, Vector3(0)), 0);
    EXPECT_TRUE(Same(Vector3(1, 2, 3), Vector3(1, 2, 3.000009f)));
    EXPECT_FALSE(Same(Vector3(1, 2, 3), Vector3(1, 2, 3.00002f)));
    // The way is 5 long, so a step of 2.5 ends at its middle.
    EXPECT_EQ(MoveTowards(Vector2(0, 0), Vector2(3, 4), 2.5f), Vector2(1.5f, 2));
    // A step longer than the way ends at the target: 5 goes to 4, not to 2.
    EXPECT_EQ(MoveTowards(5, 4, 3), 4);
    EXPECT_EQ(MoveTowards(Vector3(1), Vector3(1), 0), Vector3(1));
    const std::pair<float, float> pingPong[] = {{0.25f, 0.25f}, {1.25f, 0.75f}, {2.5f, 0.5f}, {-0.25f, 0.25f}};
    for (const auto& [t, value] : pingPong) EXPECT_FLOAT_EQ(PingPong(t, 1), value);
    EXPECT_EQ(Lerp(2.f, 4.f, 7), 4);
}

TEST(Vectors, ReadsAndWritesColors) {
    // Short forms double each digit, so #F808 means FF880088. Alpha is written when it is below
    // full, and left out otherwise.
    const std::pair<const char*, const char*> cases[] = {
        {"#f80", "#FF8800"}, {"#F808", "#FF880088"}, {"#1a2B3c", "#1A2B3C"}, {"#1A2B3C00", "#1A2B3C00"}};
    for (const auto& [read, written] : cases) {
        const auto color = ParseColor(read);
        ASSERT_TRUE(color) << read;
        EXPECT_EQ(ToText(*color), written);
    }
    for (const auto* text : {"", "#", "f80", "#12", "#12345", "#1234567", "#12345g", "#123456789"}) EXPECT_FALSE(ParseColor(text)) << text;
    // Channels are held between 0 and 1 before scaling, and 0.5 gives 127.5, rounded to 128 or 80
    // in hex.
    EXPECT_EQ(ToText(Color{2, -1, 0.5f, 1}), "#FF0080");
}

}  // namespace
}  // namespace engine
