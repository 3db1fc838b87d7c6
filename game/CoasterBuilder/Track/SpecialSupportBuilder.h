#pragma once
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/CoasterBuilder/Track/SpecialSupport.h"

namespace Kelvane::Orvo {

class CoasterTrack;

// Scaffolds all along a track, for coaster types that don't stand on posts. The template of a type holds one.
class SpecialSupportBuilder final : public engine::Component {
public:
    REFLECTED;
    std::vector<SpecialSupport> BuildInitialSupports(const CoasterTrack& track) const;
    const std::shared_ptr<engine::Mesh>& Unit() const { return support; }

private:
    std::shared_ptr<engine::Mesh> support;
    float width = 2.5f;  // between two of them, seen from above
};

}  // namespace Kelvane::Orvo
