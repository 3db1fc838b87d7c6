#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <tuple>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

class Material;
class Mesh;
class MeshRenderer;

// One object as the graphics card reads it.
struct MeshInstance {
    Vector4 rows[3];  // of the matrix that places it in the world
    uint32_t color, paints[3], highlight;
    float glow;  // how much of it shines
};

// All mesh renderers that are on, in the form in which they are drawn: kind by kind and side by side. They tell when they change, so a
// frame costs what changed in it, however much stands still.
class ShownMeshes {
public:
    struct Bounds {
        Vector3 center, half;
        uint32_t layers;  // one bit
        bool castsShadow, isPlain;
    };
    // What can be drawn in one call. Its three lists run side by side.
    struct Kind {
        std::shared_ptr<const Mesh> mesh, farMesh;  // the same where there is no plainer one
        std::shared_ptr<const Material> material;
        bool mirrored;  // an odd number of axes is turned round, and so are the triangles
        bool clear;     // the objects' own colours let through what lies behind
        uint32_t meshVersion;
        std::vector<MeshRenderer*> renderers;
        std::vector<Bounds> bounds;
        std::vector<MeshInstance> instances;
    };
    using Kinds = std::vector<std::unique_ptr<Kind>>;
    // Brought up to date.
    static const Kinds& Current();

private:
    friend class MeshRenderer;
    // Where a renderer stands here, and what of it is yet to be read.
    struct Entry {
        Kind* kind = nullptr;
        size_t place = 0, waitingPlace = 0;
        bool isOn = false, waits = false, hasNewLook = false;
    };
    using Key = std::tuple<const Mesh*, const Mesh*, const Material*, bool, bool>;

    static ShownMeshes& Get();
    static Key KeyOf(const Kind& kind);
    void Await(MeshRenderer& renderer, bool hasNewLook);
    void Join(MeshRenderer& renderer, bool mirrored, bool clear);
    void Leave(MeshRenderer& renderer);
    void Forget(MeshRenderer& renderer);
    void Read(MeshRenderer& renderer);

    Kinds kinds;
    std::map<Key, Kind*> known;
    std::vector<MeshRenderer*> waiting;
};

}  // namespace engine
