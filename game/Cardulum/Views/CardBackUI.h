#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// The back of a card, which each kind of park has its own of.
class CardBackUI final : public engine::Component {
public:
    REFLECTED;
    static std::shared_ptr<engine::Picture> GetCardBack();

private:
    void OnCreated() override;
};

}  // namespace Kelvane::Orvo
