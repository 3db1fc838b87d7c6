#pragma once
#include <memory>
#include <vector>

#include "engine/render/Sight.h"

namespace engine {

class Camera;
class Light;

// Draws the meshes that a camera sees, with shadows, before a sky. Without a surface it only finds and counts them.
class WorldPainter {
public:
    WorldPainter();
    ~WorldPainter();

    struct Counts {
        int objects = 0, calls = 0;  // without those of the shadows
    };
    Counts Draw(const Camera& camera);
    // The share of the screen's pixels, in each direction, that the world is drawn with. Below 1 it is quicker, and not as sharp; what lies
    // on the interface stays as it is.
    static float& Sharpness();

private:
    struct Card;  // what lies on the graphics card

    void DrawShadows(const Matrix4& toShadow);
    void BeginPicture(const Camera& camera);
    void EndPicture(const Camera& camera) const;
    void SetLight(const Camera& camera, const Light& light, const Quaternion& sun, const std::optional<Matrix4>& toShadow);
    void DrawMeshes(const std::vector<Sight::Call>& calls, bool withMaterials = true);
    void DrawSky(const Camera& camera, const Light& light, const Quaternion& sun);

    Sight sight;
    std::unique_ptr<Card> card;
};

}  // namespace engine
