#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Vectors.h"
#include "game/HUD/HideableHUDElement.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// The player's level on the main HUD, in a ring that fills with experience. Pressed, it shows what the next levels bring.
class PlayerLevelRing final : public HideableHUDElement {
public:
    REFLECTED;
    static engine::Found<PlayerLevelRing> Instance();  // the one that is shown, or none
    static bool IsFillingUp() { return Instance() && Instance()->isRefreshLerp; }

    void Refresh(bool shouldLerp);  // `shouldLerp`: from what it showed before the last gain
    void OnXP2DVFXStarted();        // flying experience has arrived
    engine::Vector3 GetDestinationPositionVFX() const;
    void UI_OpenCloseBubble();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    engine::Task<> FillUp();
    void ShowFill(float share);
    void OnViewOpened(int32_t viewID);
    void OnViewClosed(int32_t viewID);

    engine::Image *icon = nullptr, *ring = nullptr;
    engine::Label* levelText = nullptr;
    std::shared_ptr<engine::Picture> iconStar, iconVIP;
    engine::SceneObject* ringFXPivot = nullptr;  // turns a sparkle along the ring
    bool isRefreshLerp = false;
    int32_t filledLevel = 0, filledXP = 0;  // that it has filled up to
};

}  // namespace Kelvane::Orvo
