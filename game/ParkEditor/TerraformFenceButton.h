#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// One type of path or fence to paint with. Some fences are unlocked by a collection of cards, some by those of a season.
class TerraformFenceButton final : public engine::Component {
public:
    REFLECTED;
    int32_t FenceButtonID() const { return fenceButtonID; }                                     // of the path or fence type
    FilterEnum GetFenceID() const { return seasonal != FilterEnum::None ? seasonal : filter; }  // what unlocks it
    static std::string NameOf(FilterEnum fence);                                                // in the player's language
    std::shared_ptr<engine::Picture> GetSpriteUsed() const;
    bool IsFenceLocked() const;
    void RefreshLock();             // its look, by the park and the season; some are hidden
    void SetChosen(bool isChosen);  // it is the one to paint with
    void SetOnPressed(engine::Callback<TerraformFenceButton&> callback) { onPressed = std::move(callback); }

private:
    void OnCreated() override;

    int32_t fenceButtonID = 0;
    FilterEnum filter{}, seasonal{};
    engine::Image* fenceImage = nullptr;
    engine::Image* lockImage = nullptr;  // without one it is never locked
    engine::Callback<TerraformFenceButton&> onPressed;
};

}  // namespace Kelvane::Orvo
