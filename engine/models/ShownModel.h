#pragma once
#include <memory>
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

class AssetRequest;

// Lets a scene's text show a model: `Island + ShownModel path=Models/Hub_Island`. It is baked in the background, and there when it is ready.
class ShownModel final : public Component {
    REFLECTED;

protected:
    void OnCreated() override;
    void OnUpdate() override;

private:
    std::string path;
    std::shared_ptr<AssetRequest> request;
};

}  // namespace engine
