#include "engine/render/Renderer.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"

namespace engine {

REFLECT(Renderer, color)
REFLECT(MeshRenderer, mesh, material, castsShadow)
REFLECT_BASE(MeshRenderer, Renderer)

namespace {
PerRun<std::vector<MeshRenderer*>> renderers;
}

const std::vector<MeshRenderer*>& MeshRenderer::All() { return *renderers; }

void MeshRenderer::OnEnabled() {
    place = renderers->size();
    renderers->push_back(this);
}

// The last one takes its place, so that a whole park can go at once.
void MeshRenderer::OnDisabled() {
    (*renderers)[place] = renderers->back();
    (*renderers)[place]->place = place;
    renderers->pop_back();
}

Box MeshRenderer::WorldBox() const { return (mesh ? mesh->Bounds() : Box()).Transformed(Host().LocalToWorld()); }

}  // namespace engine
