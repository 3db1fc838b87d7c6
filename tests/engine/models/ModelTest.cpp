/*
 * Checks models as the running engine uses them: loaded as assets, built into objects, copied,
 * painted and drawn as portraits. A built model is a tree of objects in which moving pieces are
 * children with places of their own, while BuiltModel at the top drives their motion and paints.
 * Copies have their own places and paints but share meshes, and several tests rest on that
 * difference.
 */
#include "engine/models/Model.h"

#include <set>

#include "engine/models/BuiltModel.h"
#include "engine/models/Portrait.h"
#include "engine/render/Lamp.h"
#include "engine/render/Picture.h"
#include "engine/render/Renderer.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "tests/EngineTest.h"

using namespace engine;

namespace {

struct ModelTest : EngineTest {
    // Looks at the object itself first and then goes down child by child, so the first match in
    // that order is returned, or null if there is none.
    static SceneObject* Tagged(SceneObject& object, std::string_view tag) {
        if (object.Tag() == tag) return &object;
        for (SceneObject* const child : object.Children())
            if (SceneObject* const found = Tagged(*child, tag)) return found;
        return nullptr;
    }
    // A cup on the turning plate.
    static SceneObject& Cup(SceneObject& teacups) {
        SceneObject* const plate = teacups.Child("Piece");
        return *plate->Child("Piece");
    }
};

}  // namespace

TEST_F(ModelTest, StandsInTheSceneWithAllThatTheGameLooksFor) {
    const auto request = Assets::LoadInBackground<Model>("Models/Flat_Teacups");
    ASSERT_TRUE(PassUntil([&] { return request->IsDone(); }));
    const auto model = request->Get<Model>();
    ASSERT_TRUE(model);
    EXPECT_EQ(model->Tiles(), Vector3(3, 3, 2));
    SceneObject& object = model->Build();
    EXPECT_TRUE(object.GetBelow<Lamp>());
    EXPECT_TRUE(Tagged(object, "ParkEntityExtra")) << "the riders";
    const SceneObject* const collect = Tagged(object, "SoftCollectVFX");
    ASSERT_TRUE(collect);
    EXPECT_EQ(collect->Position().y, 20) << "on top";
    const auto* const standing = object.Get<MeshRenderer>();
    // The far mesh is the coarser one and must have fewer indices, or it would save nothing at a
    // distance.
    EXPECT_LT(standing->GetFarMesh()->Indices().size(), standing->GetMesh()->Indices().size());

    const auto original = Assets::Load<Template>("Models/Flat_Teacups");
    ASSERT_TRUE(original) << "templates take models by the same path";
    EXPECT_TRUE(original->Instantiate().Get<BuiltModel>());
    EXPECT_FALSE(Assets::Load<Template>("Models/Flat_Nothing"));
}

TEST_F(ModelTest, ACopyMovesAndIsPaintedByItself) {
    SceneObject& first = Assets::Load<Model>("Models/Flat_Teacups")->Build();
    // Painted before the copy is made, so the copy takes the black over. The white further down
    // must reach only the first.
    first.Get<BuiltModel>()->SetPaint(0, Color::BLACK);
    SceneObject& second = SceneObject::Copy(first);
    // Speed belongs to each copy: this one stands still while the first goes on turning.
    second.Get<BuiltModel>()->speed = 0;
    const Vector3 before = Cup(first).Position();
    EXPECT_TRUE(Same(Cup(second).Position(), before));
    Pass(1);
    EXPECT_GT(glm::length(Cup(first).Position() - before), 1);
    EXPECT_TRUE(Same(Cup(second).Position(), before));

    first.Get<BuiltModel>()->SetPaint(0, Color::WHITE);
    const auto cupPaint = [](SceneObject& teacups) { return Cup(teacups).Get<MeshRenderer>()->GetPaint(0); };
    EXPECT_EQ(cupPaint(first), Color::WHITE);
    EXPECT_EQ(cupPaint(second), Color::BLACK);
    EXPECT_EQ(Cup(first).Get<MeshRenderer>()->GetMesh(), Cup(second).Get<MeshRenderer>()->GetMesh()) << "copies share their meshes";
}

TEST_F(ModelTest, CopiesOfAPieceShareTheirMesh) {
    const auto wheel = Assets::Load<Model>("Models/Flat_GrandWheel");
    std::set<const Mesh*> meshes;
    size_t pieces = 0;
    // The set keeps each mesh once, while pieces counts each use of one. Pieces without a near
    // mesh are left out of both. The set falls below half only if a mesh serves more than two
    // pieces on average.
    for (const Model::Meshes& piece : wheel->PieceMeshes())
        if (piece.near) meshes.insert(piece.near.get()), ++pieces;
    EXPECT_LT(meshes.size(), pieces / 2);
}

TEST_F(ModelTest, PortraitsComeByThemselvesAndStay) {
    TestHost::Options options;
    // Portraits have to be drawn, so this test needs a host that does so; those above manage
    // without.
    options.draws = true;
    Start(options);
    ASSERT_TRUE(Host().Surface());
    // The pictures are handed out at once and filled in later, so the same pointers show the
    // finished pixels below.
    const auto portrait = Assets::Load<Picture>("Portraits/Flat_Teacups"), other = Assets::Load<Picture>("Portraits/Prop_OakTree");
    EXPECT_FALSE(Assets::Load<Picture>("Portraits/Flat_Nothing"));
    ASSERT_TRUE(portrait && other);
    EXPECT_LT(portrait->Pixel(128, 128).a, 0.5f) << "pale until it is drawn";
    // The oak was asked for second; once it is drawn, the teacups are expected to be finished too.
    ASSERT_TRUE(PassUntil([&] { return other->Pixel(128, 160).a > 0.9f; }));
    EXPECT_EQ(portrait->Pixel(128, 128).a, 1);
    EXPECT_EQ(portrait->Pixel(2, 2).a, 0) << "on clear ground";
    EXPECT_EQ(Assets::Load<Picture>("Portraits/Flat_Teacups"), portrait);
}
