#pragma once
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"
#include "engine/scene/Component.h"

namespace engine {

// Something visible in space.
class Renderer : public Component {
    REFLECTED;

public:
    virtual Box WorldBox() const = 0;
    virtual bool IsParticles() const { return false; }
    // Multiplied with the material's, for this object alone.
    const Color& GetColor() const { return color; }
    void SetColor(const Color& c) { color = c; }

protected:
    Color color{1, 1, 1, 1};
};

// Shows a mesh where its object stands. Those that share mesh and material are drawn in one call.
class MeshRenderer final : public Renderer {
    REFLECTED;

public:
    const std::shared_ptr<Mesh>& GetMesh() const { return mesh; }
    void SetMesh(std::shared_ptr<Mesh> m) { mesh = std::move(m); }
    // None: white and lit.
    const std::shared_ptr<Material>& GetMaterial() const { return material; }
    void SetMaterial(std::shared_ptr<Material> m) { material = std::move(m); }
    bool CastsShadow() const { return castsShadow; }
    void SetCastsShadow(bool on) { castsShadow = on; }
    Box WorldBox() const override;

    // All that are active and enabled.
    static const std::vector<MeshRenderer*>& All();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    std::shared_ptr<Mesh> mesh;
    std::shared_ptr<Material> material;
    bool castsShadow = true;
    size_t place = 0;  // in the list of all
};

}  // namespace engine
