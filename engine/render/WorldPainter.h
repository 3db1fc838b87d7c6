#pragma once
#include <map>
#include <memory>
#include <vector>

#include "engine/render/Renderer.h"

namespace engine {

class Camera;

// Draws the meshes that a camera sees, with shadows, before a sky. Without a surface it only finds and counts them.
class WorldPainter {
public:
    WorldPainter();
    ~WorldPainter();

    struct Counts {
        int objects = 0, calls = 0;  // without those of the shadows
    };
    Counts Draw(const Camera& camera);

private:
    // What the card reads of each object: the rows of its placement and its colour.
    struct Instance {
        Vector4 rows[3];
        uint32_t color;
    };
    // Objects drawn in one call.
    struct Group {
        const Mesh* mesh;
        const Material* material;
        bool mirrored;  // an odd number of its axes is turned round, and so are its triangles
        bool clear;
        std::vector<Instance> instances;
    };
    class Finder;
    struct Card;

    static void SortByDistance(Group& group, const Matrix4& toScreen);
    void DrawShadows(const Matrix4& toShadow);
    void BeginPicture(const Camera& camera);
    void DrawSky(const Camera& camera);
    void DrawGroups(const std::vector<Group>& groups, bool clearOnes);

    std::vector<Group> seen, shading;
    std::unique_ptr<Card> card;
};

}  // namespace engine
