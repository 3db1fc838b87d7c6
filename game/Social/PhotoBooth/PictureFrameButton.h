#pragma once
#include <memory>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

struct PictureFrameData;

// A frame to choose from. A press on a locked one tells how it is unlocked.
class PictureFrameButton final : public engine::Component {
public:
    REFLECTED;
    void Show(std::shared_ptr<const PictureFrameData> frame, bool isLocked);
    void SetSelected(bool on);
    bool IsSelected() const { return isSelected; }
    const PictureFrameData& GetFrame() const { return *frame; }
    bool IsLocked() const { return isLocked; }
    void UI_Choose() { onChosen(*this); }

    engine::Callback<PictureFrameButton&> onChosen;

private:
    engine::Label* frameText = nullptr;
    engine::Image* frameIcon = nullptr;
    engine::SceneObject *lockImage = nullptr, *selectedMark = nullptr;

    std::shared_ptr<const PictureFrameData> frame;
    bool isLocked = false, isSelected = false;
};

}  // namespace Kelvane::Orvo
