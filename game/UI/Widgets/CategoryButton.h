#pragma once
#include <cstdint>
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
}  // namespace engine

namespace Kelvane::Orvo {

class BadgeCounter;
class PopAnim;

// A tab of a screen: the build menu's, the missions', the achievements'. The screen says what a press means.
class CategoryButton : public engine::Component {
public:
    REFLECTED;
    void SetName(std::string_view text);
    void SetImage(const std::shared_ptr<engine::Picture>& picture);  // none: it keeps the one it has
    void SetImageVisible(bool visible);
    void SetOnSelectCategory(engine::Callback<> callback) { onSelectCategory = std::move(callback); }

    // Once empty, it looks so until it is reset. It still can be pressed.
    void Refresh(bool isSelected, bool empty);
    void ForceResetIsEmptyAndRefresh(bool isSelected, bool empty);
    bool IsEmpty() const { return isEmpty; }
    void UpdateRedBadgeUI(int32_t count);
    void SetBadgeColor(std::string_view color);

    void SelectCategoryUI();  // a press: with its sound
    void SelectCategory() { onSelectCategory(); }
    void Pop();  // it has just come

private:
    void OnCreated() override;

    std::vector<engine::Label*> nameLabel;
    std::vector<engine::Image*> images;
    engine::SceneObject* unselected = nullptr;
    engine::SceneObject* selected = nullptr;
    engine::SceneObject* empty = nullptr;
    BadgeCounter* redBadge = nullptr;
    PopAnim* popAnim = nullptr;
    engine::Callback<> onSelectCategory;
    bool isEmpty = false;
};

}  // namespace Kelvane::Orvo
