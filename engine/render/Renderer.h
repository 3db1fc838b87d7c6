#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"
#include "engine/render/ShownMeshes.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// Something visible in space.
class Renderer : public Component {
    REFLECTED;

public:
    virtual Box WorldBox() const = 0;
    virtual bool IsParticles() const { return false; }
    // Multiplied with the material's, for this object alone.
    const Color& GetColor() const { return color; }
    void SetColor(const Color& c) {
        color = c;
        LookChanged();
    }

protected:
    virtual void LookChanged() {}
    Color color{1, 1, 1, 1};
};

// Shows a mesh where its object stands. Those that share meshes and material are drawn in one call, whatever their colours.
class MeshRenderer final : public Renderer, public PlaceWatcher {
    REFLECTED;

public:
    const std::shared_ptr<Mesh>& GetMesh() const { return mesh; }
    void SetMesh(std::shared_ptr<Mesh> m);
    // A plainer one, drawn from afar and for the shadow. None: the mesh itself serves there too.
    const std::shared_ptr<Mesh>& GetFarMesh() const { return farMesh; }
    void SetFarMesh(std::shared_ptr<Mesh> m);
    // None: white and lit.
    const std::shared_ptr<Material>& GetMaterial() const { return material; }
    void SetMaterial(std::shared_ptr<Material> m);
    // Drawn with the plainer one from near too.
    void SetPlain(bool on);
    void SetCastsShadow(bool on);

    // What the mesh leaves to each object to paint: 0 main, 1 second, 2 detail.
    static constexpr size_t PAINTS = 3;
    const Color& GetPaint(size_t slot) const { return paints[slot]; }
    void SetPaint(size_t slot, const Color& c);
    // Covers the object as far as its alpha says, by day and night alike.
    void SetHighlight(const Color& c);
    // How much of what glows on it does, once the night has come. 0: its lights are out.
    void SetGlow(float share);

    Box WorldBox() const override;
    void PlaceChanged() override;
    // Where a line meets the mesh, as so many lengths of `along` from its beginning.
    std::optional<float> HitBy(const Vector3& from, const Vector3& along) const;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void LookChanged() override;

private:
    friend class ShownMeshes;
    std::shared_ptr<Mesh> mesh, farMesh;
    std::shared_ptr<Material> material;
    bool isPlain = false, castsShadow = true;
    Color paints[PAINTS]{Color::WHITE, Color::WHITE, Color::WHITE}, highlight = Color::CLEAR;
    float glow = 1;
    ShownMeshes::Entry entry;
};

}  // namespace engine
