#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Component.h"
#include "game/Simulation/InfluenceSystemTypes.h"

namespace Kelvane::Orvo {

class InfluenceTilePool;

// A coloured mark on one tile of the ground. It comes from the park's pool and goes back there.
class Tile final : public engine::Component {
public:
    REFLECTED;
    static engine::Color GetColor(TileColor color);

    void SetTileColor(TileColor color);
    bool IsVisible() const { return isVisible; }
    void SetIsVisible(bool visible);
    const engine::Vector3& Position() const { return position; }
    void SetPosition(const engine::Vector3& worldPosition);

private:
    friend class InfluenceTilePool;

    engine::MeshRenderer* tileImage = nullptr;
    TileColor tileColor = TileColor::Green;
    bool isVisible = false;
    engine::Vector3 position{0, 0, 0};

    engine::Ref<const engine::Object> pool;  // the one that made it
    bool isUsed = false;                     // it was handed out and has not come back
};

}  // namespace Kelvane::Orvo
