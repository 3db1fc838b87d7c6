/*
 * Measures splines through their own samples, as At, AtPoint, Nearest and Length have to agree
 * with each other and with the points that were set. The fixture gives each test a fresh world
 * with one object that carries a spline, and Row and Track supply the points. Tests for smoothness
 * and nearest places walk the whole length in small steps. Others change type, closing, points or
 * the object's place and then read the results again. The pieces test lays a mesh along a circle,
 * where the right corners are known from geometry.
 */
#include "engine/spline/Spline.h"

#include <gtest/gtest.h>

#include <numbers>

#include "engine/render/Mesh.h"
#include "engine/scene/SceneWorld.h"
#include "engine/spline/SplineNode.h"

namespace engine {
namespace {

// Gives points that carry nothing but a position, so their other fields keep the defaults of
// SplinePoint.
std::vector<SplinePoint> Row(const std::vector<Vector3>& places) {
    std::vector<SplinePoint> points;
    for (const Vector3& place : places) points.push_back({.position = place});
    return points;
}

// A station, a climb, a loop whose points lie close together, and a long way back.
std::vector<SplinePoint> Track() {
    std::vector<SplinePoint> points = Row({{0, 5, 0}, {0, 5, 10}, {0, 6, 20}, {0, 25, 60}, {0, 8, 90}, {0, 5, 100}});
    // The loop is a circle of radius 8 around y 13, z 103, in steps of 45 degrees, with the
    // normals pointing at its centre. At i = 4 the point is at y 21 with the normal straight down.
    // Each step also moves 0.7 sideways, so that the way out does not run into the way in.
    // Neighbours are about 6 units apart here, against more than 40 on the climb.
    for (int i = 1; i < 8; ++i) {
        const float turn = static_cast<float>(i) * std::numbers::pi_v<float> / 4;
        points.push_back({.position = {static_cast<float>(i) * 0.7f, 13 - 8 * std::cos(turn), 103 + 8 * std::sin(turn)},
                          .normal = {0, std::cos(turn), -std::sin(turn)}});
    }
    for (const Vector3& place : {Vector3(5, 5, 106), Vector3(20, 5, 130), Vector3(40, 9, 60), Vector3(20, 5, -20), Vector3(0, 5, 0)})
        points.push_back({.position = place});
    return points;
}

class SplineTest : public testing::Test {
protected:
    // Declared before the spline, as members are built in this order and the track is created in
    // the world.
    SceneWorld world;
    Spline& spline = SceneObject::Create("track").Add<Spline>();
};

TEST_F(SplineTest, ATrainRunsSmoothlyHoweverThePointsLie) {
    spline.SetPoints(Track());
    spline.SetClosed(true);
    for (size_t i = 0; i < spline.Points().size(); ++i) {
        // The point itself must be met almost exactly. Going back from its distance to a place is
        // allowed ten times as much error.
        EXPECT_LT(glm::distance(spline.AtPoint(i).position, spline.Points()[i].position), 0.001f) << i;
        EXPECT_LT(glm::distance(spline.At(spline.AtPoint(i).distance).position, spline.Points()[i].position), 0.01f) << i;
    }
    constexpr float STEP = 0.1f;  // 24 units a second at 240 frames
    // Beginning with the sample at the very end makes the first comparison one across the seam, so
    // direction and normal must also run on smoothly from the end to the start. The step length is
    // left out there, as both samples lie at the same place.
    SplineSample last = spline.At(spline.Length());
    last.distance = 0;
    for (float distance = 0; distance <= spline.Length(); distance += STEP) {
        const SplineSample now = spline.At(distance);
        if (distance > 0) {
            // Equal distances must give equal steps, within 0.099 and 0.101, on wide and narrow
            // spacing alike. Otherwise a train would change its speed from point to point.
            EXPECT_NEAR(glm::distance(now.position, last.position), STEP, STEP / 100) << distance;
        }
        EXPECT_LT(AngleBetween(now.direction, last.direction), 4) << distance;
        EXPECT_LT(AngleBetween(now.normal, last.normal), 5) << distance;
        EXPECT_NEAR(glm::dot(now.normal, now.direction), 0, 0.0001f);
        EXPECT_NEAR(glm::length(now.normal), 1, 0.0001f);
        last = now;
    }
}

TEST_F(SplineTest, EachKindRunsAsItsNameSays) {
    const float r = 10, handle = r * 0.5522848f;  // four of these make a circle
    std::vector<SplinePoint> circle = Row({{r, 0, 0}, {0, 0, r}, {-r, 0, 0}, {0, 0, -r}, {r, 0, 0}});
    for (SplinePoint& p : circle) {
        // At (x, z) the circle runs towards (-z, x). For the first point this gives (0, 0, 5.52),
        // so tangent2 reaches towards the next point and tangent back towards the previous one.
        p.tangent2 = Vector3(-p.position.z, 0, p.position.x) / r * handle;
        p.tangent = -p.tangent2;
    }
    const float around = 2 * std::numbers::pi_v<float> * r;
    // The bounds are lengths for a radius of 10. Straight lines give four chords of 14.14, so
    // 56.57, and the full circle is 62.83. The B-spline is only drawn towards its points and cuts
    // inside them, which makes it much shorter.
    const struct {
        SplineType type;
        float least, most;
    } cases[] = {{SplineType::Linear, 4 * std::sqrt(2.f) * r - 0.001f, 4 * std::sqrt(2.f) * r + 0.001f},
                 {SplineType::Bezier, around * 0.9999f, around * 1.0005f},
                 {SplineType::Hermite, around * 0.94f, around},
                 {SplineType::BSpline, around * 0.5f, around * 0.7f}};
    spline.SetPoints(circle);
    spline.SetClosed(true);
    for (const auto& c : cases) {
        // Only the type changes here, without setting the points again, so Length must notice that
        // by itself.
        spline.type = c.type;
        EXPECT_GT(spline.Length(), c.least) << static_cast<int>(c.type);
        EXPECT_LT(spline.Length(), c.most) << static_cast<int>(c.type);
    }
}

TEST_F(SplineTest, FindsTheNearestPlace) {
    spline.SetPoints(Track());
    for (const Vector3& place : {Vector3(0, 0, -50), Vector3(3, 14, 104), Vector3(30, 20, 90), Vector3(0, 30, 60), Vector3(100, 0, 0)}) {
        // Trying a place every 0.05 units gives a distance that the true nearest place can only
        // equal or beat. Nearest may therefore be worse by no more than the tolerance.
        float least = std::numeric_limits<float>::max();
        for (float distance = 0; distance <= spline.Length(); distance += 0.05f)
            least = std::min(least, glm::distance(spline.At(distance).position, place));
        const SplineSample nearest = spline.Nearest(place);
        EXPECT_LT(glm::distance(nearest.position, place), least + 0.001f);
        // The distance in the sample must belong to the position in it, so that a caller can go on
        // from there with At.
        EXPECT_LT(glm::distance(spline.At(nearest.distance).position, nearest.position), 0.01f);
    }
}

TEST_F(SplineTest, MovesWithItsObjectAndIsCopiedWithIt) {
    SceneObject& object = spline.Host();
    // The object is moved away from the origin first, so the next check shows that points go in
    // and come out in world space.
    object.SetPosition({7, 0, 3});
    spline.SetPoints(Track());
    EXPECT_EQ(spline.Points()[3].position, Track()[3].position);  // to the last digit
    const float length = spline.Length();
    const uint32_t version = spline.Version();

    // A quarter turn takes (x, y, z) to (z, y, -x), so point 1 goes from (0, 5, 10) to (10, 5, 0),
    // and the way out of the station now runs along x. The version stays, since moving the object
    // does not change the shape.
    object.RotateAround({0, 0, 0}, UP, 90);
    EXPECT_EQ(spline.Version(), version);
    EXPECT_NEAR(spline.Length(), length, 0.01f);
    EXPECT_TRUE(glm::distance(spline.Points()[1].position, {10, 5, 0}) < 0.001f);
    EXPECT_GT(spline.At(5).direction.x, 0.99f);

    const Spline& copy = *SceneObject::Copy(object).Get<Spline>();
    EXPECT_NEAR(copy.Length(), length, 0.01f);

    SplinePoint point = spline.Points()[3];
    SplineNode& node = SceneObject::Create("node").Add<SplineNode>();
    // The turned point 3 is at (60, 25, 0). Raising it to 40 lengthens the straight lines to its
    // neighbours from about 79 to 96, well over the 10 asked for below.
    point.position.y = 40;
    point.connectedNode = &node;
    spline.SetPoint(3, point);
    EXPECT_NE(spline.Version(), version);
    EXPECT_GT(spline.Length(), length + 10);
    // SetPoint also takes the connected node's object to the point.
    EXPECT_EQ(node.Host().Position(), point.position);
}

TEST_F(SplineTest, ClosedItEndsWhereItBegins) {
    std::vector<SplinePoint> points = Track();
    points.back().position = {1, 5, 1};  // let go of near the first one
    points.back().color = Color::BLACK;
    spline.SetPoints(points);
    spline.SetClosed(true);
    // Closing pulls the last position from (1, 5, 1) onto the first point but leaves the other
    // values of the last point alone, such as its colour.
    EXPECT_EQ(spline.Points().back().position, points.front().position);
    EXPECT_EQ(spline.Points().back().color, Color::BLACK);

    // Either end takes the other along. The second round begins where the first left off, so y
    // goes from 5 to 7 and then to 9.
    for (const size_t moved : {size_t{0}, points.size() - 1}) {
        SplinePoint point = spline.Points()[moved];
        point.position.y += 2;
        spline.SetPoint(moved, point);
        EXPECT_EQ(spline.Points().front().position, point.position);
        EXPECT_EQ(spline.Points().back().position, point.position);
    }
}

TEST_F(SplineTest, PiecesBendWithItAndLeaveNoGap) {
    std::vector<SplinePoint> circle;
    // Seventeen points for sixteen arcs of 22.5 degrees, as the last one repeats the first to
    // close the circle.
    for (int i = 0; i <= 16; ++i) {
        const float turn = static_cast<float>(i) * std::numbers::pi_v<float> / 8;
        circle.push_back({.position = {20 * std::cos(turn), 0, 20 * std::sin(turn)}});
    }
    spline.SetPoints(circle);
    spline.SetClosed(true);
    // A wall to the right of the way, 5 units long, seen from there.
    const Mesh wall({{{1, 0, 0}, {1, 0, 0}}, {{1, 2, 0}, {1, 0, 0}}, {{1, 2, 5}, {1, 0, 0}}, {{1, 0, 5}, {1, 0, 0}}}, {0, 1, 2, 0, 2, 3});
    // The way of about 125.6 units has room for 25 pieces of 5. Each is stretched to about 5.03,
    // so the rest is shared out instead of leaving a gap at the end.
    const auto walls = spline.MeshAlong(wall, 5);
    const auto& corners = walls->Vertices();
    ASSERT_EQ(corners.size(), 4u * 25);  // 125.6 units
    EXPECT_EQ(walls->Indices().size(), 6u * 25);
    for (size_t i = 0; i < corners.size(); ++i) {
        const Vector3& place = corners[i].position;
        // Radius 20 plus the wall's distance of 1 to the side.
        EXPECT_NEAR(std::hypot(place.x, place.z), 21, 0.05f);
        // This product is 21 only if the normal has turned with the piece and points straight
        // outwards.
        EXPECT_NEAR(glm::dot(corners[i].normal, Vector3(place.x, 0, place.z)), 21, 0.05f);
        // Corner 3 is the lower far one of its piece and must meet corner 0, the lower near one,
        // of the next. The remainder joins the last piece to the first.
        if (i % 4 == 3) {
            EXPECT_LT(glm::distance(place, corners[(i + 1) % corners.size()].position), 0.01f);
        }
    }
    // A piece longer than the whole way gives a mesh without corners, not a null pointer.
    EXPECT_TRUE(spline.MeshAlong(wall, 1000)->Vertices().empty());
}

TEST_F(SplineTest, FewAndEqualPointsAreNoHarm) {
    const Vector3 here{1, 2, 3};
    for (const std::vector<Vector3>& places : {std::vector<Vector3>{}, {here}, {here, here}, {here, here, here, here}}) {
        for (const SplineType type : {SplineType::Hermite, SplineType::BSpline, SplineType::Bezier, SplineType::Linear}) {
            spline.type = type;
            // Switching this in each round tries open and closed splines, and does so while the
            // previous points are still set.
            spline.SetClosed(!spline.IsClosed());
            spline.SetPoints(Row(places));
            // Distance 1 lies beyond a way of no length, and index 9 beyond the last point. Both
            // must still give the one place there is, or the origin without points, with a usable
            // direction and normal. A NaN would fail each of these comparisons.
            for (const SplineSample& at : {spline.At(1), spline.AtPoint(9), spline.Nearest({0, 0, 0})}) {
                EXPECT_TRUE(glm::distance(at.position, places.empty() ? Vector3(0) : here) < 0.001f);
                EXPECT_NEAR(glm::length(at.direction), 1, 0.001f);
                EXPECT_NEAR(glm::length(at.normal), 1, 0.001f);
            }
        }
    }
}

}  // namespace
}  // namespace engine
