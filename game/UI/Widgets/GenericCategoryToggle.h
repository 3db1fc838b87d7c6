#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
class Toggle;
}  // namespace engine

namespace Kelvane::Orvo {

class FenceMenu;
class PopAnim;

// One of several tools or categories, of which one is chosen. Chosen it is larger.
class GenericCategoryToggle final : public engine::Component {
public:
    REFLECTED;
    bool IsOn() const;
    void SetIsOn(bool on);
    void SetName(std::string_view name);
    void SetIconSprite(const std::shared_ptr<engine::Picture>& picture);
    void SetToggleAction(engine::Callback<bool> action) { toggleAction = std::move(action); }  // switched by the player or by code

    // Only how it looks
    void SetSelectedState();
    void SetUnselectedState();

    engine::Toggle* GetToggle() const { return toggle; }
    PopAnim* GetPopAnim() const { return popAnim; }

private:
    void OnCreated() override;
    void ToggleState(bool isOn);

    engine::Toggle* toggle = nullptr;
    std::vector<engine::Image*> icons;
    engine::Label* text = nullptr;
    engine::Image* selectionBackground = nullptr;
    engine::SceneObject* selectedState = nullptr;  // these two are shown in place of one that grows
    engine::SceneObject* unselectedState = nullptr;
    PopAnim* popAnim = nullptr;
    engine::Callback<bool> toggleAction;
};

}  // namespace Kelvane::Orvo
