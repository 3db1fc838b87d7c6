/*
 * Checks what becomes of a model's text: a plan of its pieces, or the problems found in it. A
 * Reading runs one text through ModelReader and keeps both, with the texts of other parts taken
 * from a map. Shapes and motions are judged by measuring and not by lists of corners: volumes show
 * whether a surface is closed and looks outwards, and the places of pieces at chosen seconds show
 * how they move.
 */
#include "engine/models/ModelReader.h"

#include <gtest/gtest.h>

#include <map>

using namespace engine;

namespace {

// Reads "Thing" beside the parts that it may use.
struct Reading {
    explicit Reading(const std::string& text, std::map<std::string, std::string> parts = {}) {
        // A name that isn't in the map gives nullopt, which tells the reader that there is no such
        // part. The lookup refers to the constructor's own map, so it can't be used after reading.
        const auto part = [&](const std::string& name) { return parts.contains(name) ? std::optional(parts[name]) : std::nullopt; };
        plan = ModelReader(part, problems).Read("Thing", text);
    }
    ModelProblems problems;
    ModelPlan plan;
};

// Six times the room that a closed surface encloses. Triangles that look inwards, or a hole, make another number of it.
float Volume(const Surface& surface) {
    float sum = 0;
    const auto corner = [&](size_t i) { return surface.vertices[surface.indices[i]].position; };
    // The triple product of a triangle's corners is six times the signed volume of the tetrahedron
    // that it spans with the origin. Over a closed surface the parts outside it cancel out, so it
    // doesn't matter where the shape stands.
    for (size_t i = 0; i + 2 < surface.indices.size(); i += 3) sum += glm::dot(corner(i), glm::cross(corner(i + 1), corner(i + 2)));
    return sum;
}

}  // namespace

TEST(ModelReader, ProblemsNameFileAndLine) {
    const std::map<std::string, std::string> parts{{"Kit_Bad", "Kit_Bad\n  ball\n  box size=1,b,1"}, {"Kit_Loop", "Kit_Loop\n  Kit_Loop"}};
    const struct {
        const char *text, *problem;
    } cases[] = {
        {"Thing\n  // a remark\n  box purpel", "Thing.model, line 3: no colour purpel"},
        {"Thing main=read", "Thing.model, line 1: no colour read"},
        {"Thing\n  box siez=2", "Thing.model, line 2: nothing reads siez="},
        {"Thing\n  bax", "Thing.model, line 2: nothing is called bax"},
        {"Thing\n  group\n    Kit_Bad", "Kit_Bad.model, line 3: \"b\" in size= is no number"},
        {"Thing\n  tube points=1:2:3,4", "Thing.model, line 2: \"4\" in points= is no point"},
        {"Thing\n  plate shape=hart", "Thing.model, line 2: no outline hart"},
        {"Thing\n  Kit_Loop", "Kit_Loop.model, line 2: Kit_Loop can't be a part of itself"},
        {"Thing\n     box", "Thing.model, line 2: each step inwards is two blanks"},
        {"", "Thing.model, line 1: it is empty"},
    };
    for (const auto& c : cases) EXPECT_EQ(Reading(c.text, parts).problems.All(), std::vector<std::string>{c.problem}) << c.text;
}

// What "both" mirrors is a mirror image at each moment, however it moves and whatever moves within it.
TEST(ModelReader, MirrorsMotions) {
    const char* const motions[] = {"turn=20,30,40 spin=0,90,0", "turn=0,30,0 swing=20,30,40 rise=3,2,1 every=3",
                                   "turn=10,0,50 track=0:0:0,4:1:3,2:5:9 every=7", "rise=5,0,0 beat=0,1,0.5 jump", "scale=2 spin=10,20,30"};
    for (const std::string motion : motions) {
        const ModelPlan plan = Reading("Thing\n  group at=1,2,3 turn=0,15,0\n    moving both at=5,0,1 " + motion +
                                       "\n      ball at=1,2,3\n      moving at=0,1,0 swing=0,0,70 phase=0.2\n        ball at=3,1,0")
                                   .plan;
        // Each "moving" is a piece of its own: 1 and the one within it, 2, then their mirror
        // images 3 and 4. Piece 0 is the model's first, which no motion moves.
        ASSERT_EQ(plan.pieces.size(), 5u);
        // The mirror stands within the group.
        const Matrix4 group = glm::translate(Matrix4(1), Vector3(1, 2, 3)) * glm::mat4_cast(FromEulerAngles({0, 15, 0}));
        // Read from the right: out of the group's space, x flipped, and back again. The mirror
        // plane is therefore the group's own x = 0, which is shifted and turned, and not that of
        // the world.
        const Matrix4 mirror = group * glm::scale(Matrix4(1), Vector3(-1, 1, 1)) * glm::inverse(group);
        for (const double seconds : {0.0, 0.7, 2.9, 1000.3})
            for (const auto& [left, right] : {std::pair{1u, 3u}, {2u, 4u}}) {
                const auto &a = plan.pieces[left].near.vertices, &b = plan.pieces[right].near.vertices;
                ASSERT_EQ(a.size(), b.size());
                // One corner stands for the whole piece. This needs both pieces to list their
                // corners in the same order, which also holds for the mirrored one.
                const Vector3 seen(mirror * plan.PlaceOf(left, seconds) * Vector4(a[7].position, 1));
                const Vector3 other(plan.PlaceOf(right, seconds) * Vector4(b[7].position, 1));
                EXPECT_LT(glm::length(seen - other), 1e-2f) << motion << " after " << seconds << " s, piece " << left;
            }
        EXPECT_GT(Volume(plan.pieces[1].near), 0) << "seen from outside";
        // Flipping x turns triangles inside out, so a mirrored piece needs them wound the other
        // way round. Without that its volume would come out negative.
        EXPECT_NEAR(Volume(plan.pieces[1].near), Volume(plan.pieces[3].near), 1e-3f) << "the mirrored one, too";
    }
}

TEST(ModelReader, AMotionThatJumpsHasNoWayBack) {
    const auto heightAfter = [](const std::string& motion, double seconds) {
        // Column 3 of the matrix holds the place, so its y is the height of piece 1, the moving
        // one.
        return Reading("Thing\n  moving every=10 " + motion).plan.PlaceOf(1, seconds)[3].y;
    };
    // Just before its 10 s are over, a motion that jumps is still at its far end, 8, while the
    // same one without "jump" has come back to 0.
    EXPECT_NEAR(heightAfter("rise=8 beat=0,0.5,1 jump", 9.99), 8, 0.05f);
    EXPECT_NEAR(heightAfter("rise=8 beat=0,0.5,1", 9.99), 0, 0.05f);
    EXPECT_NEAR(heightAfter("rise=8 jump", 5), 4, 0.05f);
    EXPECT_NEAR(heightAfter("track=0:0:0,0:5:1,0:9:2 jump", 9.99), 9, 0.05f);
    // 0.01 s into the next round it starts from the bottom again.
    EXPECT_NEAR(heightAfter("track=0:0:0,0:5:1,0:9:2 jump", 10.01), 0, 0.05f);
    // Half of the time gives half of 8, and the scale halves that 4 once more.
    EXPECT_NEAR(heightAfter("rise=8 jump scale=0.5", 5), 2, 0.05f) << "all of it is smaller, its way too";
}

// Paints that a part names itself are its own; a part without any is painted like its user.
TEST(ModelReader, PartsKeepTheirOwnPaints) {
    const std::map<std::string, std::string> parts{{"Bird", "Bird main=sky\n  ball main"}, {"Kit_Cup", "Kit_Cup\n  ball main"}};
    // Paint 0 means that the corner has a colour of its own, such as sky. Paints 1 and 2 are the
    // user's main and second; there the corner stays white, and Thing's red doesn't show in it.
    const struct {
        const char* line;
        uint8_t paint;
        uint32_t color;
    } cases[] = {
        {"Bird", 0, 0xFFF5BD62}, {"Kit_Cup", 1, 0xFFFFFFFF}, {"Bird main=second", 2, 0xFFFFFFFF}, {"Kit_Cup main=sky", 0, 0xFFF5BD62}};
    for (const auto& c : cases) {
        const MeshVertex corner = Reading(std::string("Thing main=red\n  ") + c.line, parts).plan.pieces[0].near.vertices.at(0);
        EXPECT_EQ(corner.paint, c.paint) << c.line;
        EXPECT_EQ(corner.color, c.color) << c.line;
    }
}

TEST(ModelReader, ShapesAreClosedAndLookOutwards) {
    const auto volume = [](const std::string& shape, bool far = false) {
        const Reading reading("Thing\n  " + shape);
        EXPECT_TRUE(reading.problems.All().empty()) << shape;
        return Volume(far ? reading.plan.pieces[0].far : reading.plan.pieces[0].near) / 6;
    };
    EXPECT_NEAR(volume("box size=2,3,4 bevel=0"), 24, 1e-3f);
    const std::string disc = "lathe line=0:0,5:0,5:2,0:2 bevel=0 sides=24";
    // From 30 to 120 degrees is a quarter of the round. The comparison also needs the two cut
    // faces to be closed, since an open surface gives another volume.
    EXPECT_NEAR(volume(disc + " arc=30,120"), volume(disc) / 4, 0.1f);
    // The line ends where it began, at 3:0, so the ring gets an inner wall as well.
    const std::string ring = "lathe line=3:0,5:0,5:2,3:2,3:0 bevel=0 sides=24";
    EXPECT_NEAR(volume(ring + " arc=-90,90"), volume(ring) / 2, 0.1f);
    // A tower on four sides is square, near and far.
    for (const bool far : {false, true}) EXPECT_NEAR(volume("lathe line=0:0,5:0,5:2,0:2 bevel=0 sides=4", far), 100, 0.1f) << far;
    // A tentacle: thick at its root, thin at its tip.
    const float thick = volume("tube points=0:0:0,0:0:10 r=1"), thin = volume("tube points=0:0:0,0:0:10 r=0.3");
    // The radius goes from 1 down to 0.3, so the volume has to lie between those of two even tubes
    // of these widths.
    const float tapered = volume("tube points=0:0:0,0:0:10 r=1,0.3");
    EXPECT_LT(thin, tapered);
    EXPECT_LT(tapered, thick);
}
