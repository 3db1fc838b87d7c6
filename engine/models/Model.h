#pragma once
#include <functional>
#include <memory>

#include "engine/models/ModelPlan.h"
#include "engine/resources/Asset.h"

namespace engine {

class Material;
class SceneObject;

// A thing of the park: a building, a tree, a guest. It is written as a short text, see ModelReader.h, and baked on a worker when it is
// loaded in the background. All objects built from it share its meshes.
//
//     Assets::Load<Model>("Models/Flat_Teacups")->Build(&park).SetPosition(at);
//
// Templates take it by the same path: Assets::Load<Template>("Models/Flat_Teacups").
class Model final : public Asset {
public:
    explicit Model(ModelPlan plan);

    // Length, width and height of its place in the park; zero for what has none.
    const Vector3& Tiles() const { return plan.tiles; }
    // It looks towards +z, where it goes. All else looks towards -z, where the player first stands.
    bool LooksAhead() const { return plan.looksAhead; }
    // Main, second and detail, until they are painted over.
    const Color& Paint(size_t slot) const { return plan.paints[slot]; }

    // An object with a BuiltModel. What moves or hides by itself, the lamps and the marks are its children, named by their tags.
    SceneObject& Build(SceneObject* parent = nullptr) const;
    // The same in an object that stands already.
    void BuildInto(SceneObject& object) const;

    // The first piece is all that stands still. The triangles of a piece are in its meshes, not in the plan.
    const ModelPlan& Plan() const { return plan; }
    struct Meshes {
        std::shared_ptr<Mesh> near, far;  // none for a piece that only holds others
    };
    const std::vector<Meshes>& PieceMeshes() const { return meshes; }
    size_t Triangles(bool far = false) const;
    // Visits each corner of the near meshes where it is after so many seconds.
    void ForEachCorner(double seconds, const std::function<void(const Vector3& corner)>& visit) const;

private:
    void AddMesh(SceneObject& object, size_t piece) const;

    ModelPlan plan;
    std::vector<Meshes> meshes;
    std::shared_ptr<Mesh> shade;
    std::shared_ptr<Material> shadeMaterial;
};

}  // namespace engine
