#pragma once
#include "engine/particles/ParticleSystem.h"
#include "engine/ui/Graphic.h"

namespace engine {

// Shows the particles of its object among the elements of an interface. The particle system adds it by itself.
class ParticleGraphic final : public Graphic {
    REFLECTED;

public:
    ParticleGraphic() { catchesTouches = false; }

protected:
    void BuildShape(std::vector<Part>& parts, float pixelsPerUnit) const override;
    void OnLateUpdate() override { ShapeChanged(); }

private:
    mutable std::vector<ParticleInstance> instances;  // kept for its room
};

}  // namespace engine
