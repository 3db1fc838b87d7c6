/*
 * Turns the current kinds of meshes into lists of draw calls for one camera. Gather fills one
 * shared array of instances and lets each call name an unbroken run in it, so instances must be
 * appended run by run, with Add closing each run. Clear objects are only noted at first, because
 * their order is settled across all kinds; AddClearOnes sorts them and appends their runs last.
 */
#include "engine/render/Sight.h"

#include <glm/gtc/matrix_access.hpp>

#include "engine/render/Camera.h"
#include "engine/render/Frustum.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"

namespace engine {

void Sight::Gather(const Camera& camera, const Matrix4& toScreen, const std::optional<Matrix4>& toShadow) {
    instances.clear();
    clearOnes.clear();
    for (std::vector<Call>* calls : {&shadows, &solid, &ground, &shades, &clear}) calls->clear();

    const Frustum screen(toScreen), shadow(toShadow.value_or(toScreen));
    // This row yields the w of a point on the screen, which under a perspective projection is its
    // distance ahead of the camera.
    const Vector4 depth = glm::row(toScreen, 3);
    const auto isSeen = [&](const ShownMeshes::Bounds& bounds) {
        // The one bit gives the layer's number: 8 gives 3. A limit of 0 or less means none.
        const float within = camera.seenWithin[static_cast<size_t>(std::countr_zero(bounds.layers))];
        return bounds.layers & camera.layers && (within <= 0 || glm::dot(depth, Vector4(bounds.center, 1)) <= within);
    };
    for (const auto& k : ShownMeshes::Current()) {
        const ShownMeshes::Kind& kind = *k;
        if (kind.mesh->Indices().empty()) continue;
        const bool isShade = kind.material && kind.material->shader == MaterialShader::Shade;
        const bool isClear = !isShade && (kind.clear || kind.mesh->IsClear() || (kind.material && kind.material->IsClear()));

        size_t first = instances.size();
        // Far ones wait here, so that near and far instances each form one run.
        farOnes.clear();
        for (size_t i = 0; i < kind.bounds.size(); ++i) {
            const ShownMeshes::Bounds& bounds = kind.bounds[i];
            if (!isSeen(bounds) || !screen.Touches(bounds.center, bounds.half)) continue;
            const float distance = glm::dot(depth, Vector4(bounds.center, 1));
            const bool isFar = (bounds.isPlain || distance > camera.farMeshesFrom * Camera::Detail()) && kind.farMesh != kind.mesh;
            if (isClear)
                clearOnes.push_back({distance, &kind, i, isFar});
            else
                (isFar ? farOnes : instances).push_back(kind.instances[i]);
        }
        // What lies below all else comes last: most of it is hidden by then, and need not be coloured.
        std::vector<Call>& calls = isShade ? shades : kind.bounds.front().castsShadow ? solid : ground;
        // Clear kinds have added no instances, so Add makes no call for them. No kind is empty, as
        // Leave removes those, so front() above is there.
        Add(calls, kind, kind.mesh, first);
        first = instances.size();
        instances.insert(instances.end(), farOnes.begin(), farOnes.end());
        Add(calls, kind, kind.farMesh, first);

        if (!toShadow || isShade || isClear) continue;
        first = instances.size();
        for (size_t i = 0; i < kind.bounds.size(); ++i) {
            const ShownMeshes::Bounds& bounds = kind.bounds[i];
            // Tested against the sun's square and not the screen, since something out of view can
            // throw its shadow into it.
            if (bounds.castsShadow && isSeen(bounds) && shadow.Touches(bounds.center, bounds.half)) instances.push_back(kind.instances[i]);
        }
        Add(shadows, kind, kind.farMesh, first);
    }
    solid.insert(solid.end(), ground.begin(), ground.end());
    AddClearOnes();
}

// All instances from `first` on.
void Sight::Add(std::vector<Call>& calls, const ShownMeshes::Kind& kind, const std::shared_ptr<const Mesh>& mesh, size_t first) const {
    if (first < instances.size()) calls.push_back({mesh.get(), kind.material.get(), kind.mirrored, first, instances.size() - first});
}

// Neighbours of one kind still go in one call.
void Sight::AddClearOnes() {
    // Blending needs the far ones first. A stable sort leaves equal distances in the order of
    // gathering, so one kind stays together.
    std::stable_sort(clearOnes.begin(), clearOnes.end(), [](const ClearOne& a, const ClearOne& b) { return a.distance > b.distance; });
    for (size_t i = 0; i < clearOnes.size();) {
        const ClearOne& begin = clearOnes[i];
        const size_t first = instances.size();
        // Kinds A A B A, from far to near, make three calls.
        for (; i < clearOnes.size() && clearOnes[i].kind == begin.kind && clearOnes[i].isFar == begin.isFar; ++i)
            instances.push_back(begin.kind->instances[clearOnes[i].place]);
        Add(clear, *begin.kind, begin.isFar ? begin.kind->farMesh : begin.kind->mesh, first);
    }
}

int Sight::ObjectCount() const {
    size_t count = 0;
    // The ground's calls are already among the solid ones.
    for (const std::vector<Call>* calls : {&solid, &shades, &clear})
        for (const Call& call : *calls) count += call.count;
    return static_cast<int>(count);
}

}  // namespace engine
