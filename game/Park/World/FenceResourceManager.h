#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/World/FenceResource.h"

namespace Kelvane::Orvo {

// The styles of fences in the open park, and all pieces that stand. One that can't be loaded is left out, and its fences are not drawn. All
// are tinted while the coaster builder or the heat maps are open.
class FenceResourceManager final : public engine::Object, public Manager<FenceResourceManager, Lifetime::Park>, public IEventObserver {
public:
    FenceResourceManager();
    ~FenceResourceManager() override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    const FenceResource* GetFenceResource(int32_t fenceID) const;  // or none
    engine::SceneObject& Pieces() const { return *pieces; }        // the parent of all that stand
    void TintGrey();
    void TintBlue();
    void RemoveTint();

private:
    void TintAllFences(const engine::Color& tintColor, float tintLevel);  // 1: as they are

    std::vector<FenceResource> fenceResources;
    engine::Ref<engine::SceneObject> pieces;
};

}  // namespace Kelvane::Orvo
