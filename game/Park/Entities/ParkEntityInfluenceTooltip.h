#pragma once
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class ParkEntity;
class PopAnim;

// One number above an entity. It follows the entity on the screen, smaller and paler towards the edges.
class ParkEntityInfluenceTooltip final : public engine::Component {
public:
    REFLECTED;
    void Show(ParkEntity& entity, std::shared_ptr<engine::Picture> icon, const std::string& text);

private:
    void OnLateUpdate() override;

    engine::Label* influenceValueText = nullptr;
    PopAnim* popAnim = nullptr;
    engine::Image* iconImage = nullptr;
    engine::Ref<ParkEntity> parkEntity;
};

}  // namespace Kelvane::Orvo
