#pragma once
#include <memory>

#include "engine/core/Vectors.h"
#include "game/HUD/HideableHUDElement.h"

namespace engine {
class Animator;
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class TapAnim;

// The player's level on the main HUD, in a ring that fills with experience. Pressed, it shows what the next levels bring.
class PlayerLevelRing final : public HideableHUDElement {
public:
    REFLECTED;
    static PlayerLevelRing* Instance();  // the one that is shown, or none
    static bool IsFillingUp() { return Instance() && Instance()->isRefreshLerp; }

    void Refresh(bool shouldLerp);  // `shouldLerp`: from what it showed before the last gain
    void OnXP2DVFXStarted();        // flying experience has arrived
    engine::Vector3 GetDestinationPositionVFX() const;
    void UI_OpenCloseBubble();

private:
    engine::Task<> FillUp();

    engine::Button* button = nullptr;
    engine::Image *icon = nullptr, *ring = nullptr;
    engine::Label* levelText = nullptr;
    std::shared_ptr<engine::Picture> iconStar, iconVIP;
    engine::SceneObject* ringFXPivot = nullptr;
    engine::Animator* ringFXAnimator = nullptr;
    TapAnim* tapAnim = nullptr;
    bool isRefreshLerp = false;
};

}  // namespace Kelvane::Orvo
