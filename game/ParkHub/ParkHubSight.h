#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Model;
}

namespace Kelvane::Orvo {

// Something that stands on the map between the parks, for the eye alone.
class ParkHubSight final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnCreated() override;

private:
    std::shared_ptr<engine::Model> model;
};

}  // namespace Kelvane::Orvo
