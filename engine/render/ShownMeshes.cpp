/*
 * Keeps every renderer's drawing data sorted into kinds, each with three parallel lists. Await
 * queues a renderer that changed, and Current empties that queue through Read, which moves the
 * renderer to another kind by Leave and Join where needed and then rewrites its slot. A renderer's
 * entry holds its places in these lists, so each removal has to correct the entry of the one that
 * fills the gap. The lists hold bare pointers, so a renderer must pass through Forget before it
 * dies.
 */
#include "engine/render/ShownMeshes.h"

#include "engine/core/PerRun.h"
#include "engine/render/Painter.h"
#include "engine/render/Renderer.h"

namespace engine {

static PerRun<ShownMeshes> shown;

ShownMeshes& ShownMeshes::Get() { return *shown; }

ShownMeshes::Key ShownMeshes::KeyOf(const Kind& kind) {
    return {kind.mesh.get(), kind.farMesh.get(), kind.material.get(), kind.mirrored, kind.clear};
}

void ShownMeshes::Await(MeshRenderer& renderer, bool hasNewLook) {
    Entry& entry = renderer.entry;
    if (!entry.isOn) return;
    entry.hasNewLook |= hasNewLook;
    // Later changes only add to the flag above, so a renderer stands in the queue once.
    if (std::exchange(entry.waits, true)) return;
    entry.waitingPlace = waiting.size();
    waiting.push_back(&renderer);
}

void ShownMeshes::Join(MeshRenderer& renderer, bool mirrored, bool clear) {
    const std::shared_ptr<Mesh>& farMesh = renderer.farMesh ? renderer.farMesh : renderer.mesh;
    Kind*& kind = known[{renderer.mesh.get(), farMesh.get(), renderer.material.get(), mirrored, clear}];
    if (!kind) {
        // Each kind has its own allocation, since `known` and the entries point to it while this
        // vector grows.
        kinds.push_back(
            std::make_unique<Kind>(Kind{renderer.mesh, farMesh, renderer.material, mirrored, clear, renderer.mesh->Version(), {}, {}, {}}));
        kind = kinds.back().get();
    }
    renderer.entry.kind = kind;
    renderer.entry.place = kind->renderers.size();
    kind->renderers.push_back(&renderer);
    // Empty slots keep the three lists equally long; Read fills them next.
    kind->bounds.emplace_back();
    kind->instances.emplace_back();
}

// The last of its kind takes its place. A kind without any goes at once, and lets go of its meshes.
void ShownMeshes::Leave(MeshRenderer& renderer) {
    Kind* const kind = std::exchange(renderer.entry.kind, nullptr);
    if (!kind) return;
    const size_t place = renderer.entry.place;
    const auto drop = [place](auto& list) {
        list[place] = list.back();
        list.pop_back();
    };
    // Must come before the drops. With five renderers and place 1 leaving, the one at 4 is told 1,
    // then each list copies slot 4 to 1 and shrinks.
    kind->renderers.back()->entry.place = place;
    drop(kind->renderers);
    drop(kind->bounds);
    drop(kind->instances);
    if (!kind->renderers.empty()) return;
    known.erase(KeyOf(*kind));
    std::erase_if(kinds, [=](const auto& k) { return k.get() == kind; });
}

void ShownMeshes::Forget(MeshRenderer& renderer) {
    Leave(renderer);
    if (renderer.entry.waits) {
        waiting.back()->entry.waitingPlace = renderer.entry.waitingPlace;
        waiting[renderer.entry.waitingPlace] = waiting.back();
        waiting.pop_back();
    }
    renderer.entry = {};
}

void ShownMeshes::Read(MeshRenderer& renderer) {
    Entry& entry = renderer.entry;
    entry.waits = false;
    if (!renderer.mesh) return;
    const Matrix4& place = renderer.Host().LocalToWorld();
    // The sign of the determinant: a scale of (-1, 1, 1) gives a negative one, (-1, -1, 1) a
    // positive one.
    const bool mirrored = glm::dot(glm::cross(Vector3(place[0]), Vector3(place[1])), Vector3(place[2])) < 0;
    const bool clear = renderer.color.a < 1;
    if (!entry.kind || entry.kind->mirrored != mirrored || entry.kind->clear != clear) {
        Leave(renderer);
        Join(renderer, mirrored, clear);
        // The slot is new, so the colours must be written even after a mere move.
        entry.hasNewLook = true;
    }
    const Box box = renderer.mesh->Bounds().Transformed(place);
    entry.kind->bounds[entry.place] = {box.Center(), box.Size() * 0.5f, 1u << renderer.Host().Layer(), renderer.castsShadow,
                                       renderer.isPlain};
    MeshInstance& instance = entry.kind->instances[entry.place];
    // Matrices are stored by columns, so a row takes one number from each of the four.
    for (int row = 0; row < 3; ++row) instance.rows[row] = {place[0][row], place[1][row], place[2][row], place[3][row]};
    if (!std::exchange(entry.hasNewLook, false)) return;
    instance.color = PackColor(renderer.color);
    for (size_t slot = 0; slot < MeshRenderer::PAINTS; ++slot) instance.paints[slot] = PackColor(renderer.paints[slot]);
    instance.highlight = PackColor(renderer.highlight);
    instance.glow = renderer.glow;
}

const ShownMeshes::Kinds& ShownMeshes::Current() {
    for (const auto& kind : shown->kinds) {
        if (std::exchange(kind->meshVersion, kind->mesh->Version()) == kind->mesh->Version()) continue;
        for (MeshRenderer* renderer : kind->renderers) shown->Await(*renderer, false);
    }
    // Not inside the loop above, because Read may add and erase kinds.
    for (MeshRenderer* renderer : shown->waiting) shown->Read(*renderer);
    shown->waiting.clear();
    return shown->kinds;
}

}  // namespace engine
