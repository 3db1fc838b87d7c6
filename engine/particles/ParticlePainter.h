#pragma once
#include <map>
#include <memory>
#include <vector>

#include "engine/particles/ParticleSystem.h"
#include "engine/render/WorldPass.h"

namespace engine {

class Shader;

// Draws the particles in space: all soft ones in one call, and one for each solid shape.
class ParticlePainter final : public WorldPass {
public:
    ParticlePainter();
    ~ParticlePainter() override;
    static void Begin();  // makes the one of this run, if there is none yet

    void Draw(const Camera& camera, const Matrix4& toScreen) override;
    // What the camera sees of them, the soft ones from far to near.
    void Gather(const Camera& camera, const Matrix4& toScreen);

private:
    struct Card;
    void SetLight(Shader& shader, const Camera& camera, const Matrix4& toScreen) const;
    void DrawInstances(const std::vector<ParticleInstance>& instances, const Mesh* shape) const;

    std::vector<std::pair<float, const ParticleSystem*>> seen;
    std::vector<ParticleInstance> soft;
    std::map<ParticleLook, std::vector<ParticleInstance>> solid;
    std::unique_ptr<Card> card;
};

}  // namespace engine
