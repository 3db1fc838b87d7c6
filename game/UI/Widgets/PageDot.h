#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Kelvane::Orvo {

// Stands for one page in a row of dots.
class PageDot final : public engine::Component {
public:
    REFLECTED;
    void SetActiveState(bool isCurrentPage) {
        if (activePageImage) activePageImage->SetEnabled(isCurrentPage);
    }

private:
    engine::Image* activePageImage = nullptr;
};

}  // namespace Kelvane::Orvo
