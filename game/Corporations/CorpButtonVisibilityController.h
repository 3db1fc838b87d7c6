#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets its object be seen only in the main park, from the level on that corporations come with.
class CorpButtonVisibilityController final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override;
};

}  // namespace Kelvane::Orvo
