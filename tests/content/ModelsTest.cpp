/*
 * Reads the models with the engine's own reader and checks them in two ways: whether their
 * geometry holds together, and whether the cards in the tables find a model of their size. TextOf
 * turns a model's name into the text of its file; the tests use it themselves and hand it to the
 * reader, which can ask for further models by name. Faults in the first test are gathered over all
 * models, while a card without a model ends the second at once.
 */
#include <gtest/gtest.h>

#include "engine/models/ModelReader.h"
#include "engine/resources/Assets.h"
#include "tests/content/Tables.h"

using namespace engine;

static std::optional<std::string> TextOf(const std::string& model) { return Assets::ReadFile("Models/" + model + ".model"); }

// Stops at the first fault of a model.
static void ExpectSound(const Surface& surface, const std::string& name) {
    // The product of the position with itself is finite only if all three coordinates are, so one
    // test covers them. A normal may be off from length 1 by less than 0.001.
    for (const MeshVertex& v : surface.vertices)
        ASSERT_TRUE(std::isfinite(glm::dot(v.position, v.position)) && std::abs(glm::length(v.normal) - 1) < 1e-3f) << name;
    // A surface with 24 vertices may use the indices 0 to 23.
    for (const uint32_t index : surface.indices) ASSERT_LT(index, surface.vertices.size()) << name;
}

// Each model can be read and shows something, from afar with fewer triangles.
TEST(Models, AreSound) {
    Assets::SetFolders({ORVO_ASSETS});
    for (const std::string& file : Assets::List("Models")) {
        // Cuts off the file's ending, which TextOf adds again.
        const std::string name = file.substr(0, file.rfind('.'));
        ModelProblems problems;
        const ModelPlan plan = ModelReader(TextOf, problems).Read(name, TextOf(name).value());
        for (const std::string& problem : problems.All()) ADD_FAILURE() << problem;
        size_t near = 0, far = 0;
        for (const ModelPiece& piece : plan.pieces) {
            // An assertion that fails in there leaves only that function; the other surfaces and
            // models are still checked.
            ExpectSound(piece.near, name);
            ExpectSound(piece.far, name);
            near += piece.near.Triangles();
            far += piece.far.Triangles();
        }
        EXPECT_GT(near, 0u) << name;
        // A model so simple that it has the same triangles from afar is allowed.
        EXPECT_LE(far, near) << name;
    }
}

// A card that can be placed has a model on just its tiles. Coasters consist of many.
TEST(Models, EachCardThatCanBePlacedHasOne) {
    // Each folder of tables is checked for itself. The first list spells out its type, and that of
    // the second follows from it.
    for (const std::vector<std::string>& folders : {std::vector<std::string>{"JSONFiles"}, {"JSONFilesWP"}}) {
        Tables tables(folders);
        for (const char* table : {"Rides",
                                  "GiantWheel",
                                  "Resto",
                                  "Shop",
                                  "Prop",
                                  "Utilities",
                                  "Entertainer",
                                  "Collector",
                                  "PhotoBooth",
                                  "Info",
                                  "Janitor",
                                  "Maintenance",
                                  "Toilet",
                                  "SkyDragonTemple",
                                  "RevenueBoostData",
                                  "ButterflyGarden",
                                  "RestoWithRevenueBoost",
                                  "ShopWithRevenueBoost",
                                  "LovebirdsShop",
                                  "RevenueBoostProps",
                                  "PropGiftTree",
                                  "HeartGeneratingProp",
                                  "PropWinterFirework",
                                  "SecurityGuard",
                                  "Jukebox",
                                  "DragonEntertainer"})
            for (const Json& card : tables[std::string("ParkEntity") + table]) {
                const std::string name = Tables::Text(card, "identificationName");
                ModelProblems problems;
                const auto text = TextOf(name);
                // Ends the test here, as the text is dereferenced below.
                ASSERT_TRUE(text) << name;
                const Vector3 tiles = ModelReader(TextOf, problems).Read(name, *text).tiles;
                // Exact comparison is fine, since a float holds small whole numbers without loss.
                EXPECT_EQ(tiles.x, static_cast<float>(Tables::Number(card, "length"))) << name;
                EXPECT_EQ(tiles.y, static_cast<float>(Tables::Number(card, "width"))) << name;
            }
        for (const Json& coaster : tables["ParkEntityCoasterBYO"]) {
            // The kind keeps its underscore: the id "Wood_01" gives "Wood_" and asks for
            // "Wood_Track", "Wood_Chain" and so on. An id without an underscore gives an empty
            // kind, because npos + 1 is 0.
            const std::string id = Tables::Text(coaster, "identificationName"), kind = id.substr(0, id.find('_') + 1);
            for (const char* part :
                 {"Track", "Chain", "Support", "BasicStation", "BasicTrain_First", "BasicTrain_Middle", "BasicTrain_Last"})
                EXPECT_TRUE(TextOf(kind + part)) << kind << part;
        }
    }
}
