#pragma once
#include <cstdint>
#include <optional>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class RichText;
}

namespace Kelvane::Orvo {

// Shows for a moment an amount that was earned or spent, above a point of the park. It is free again once its object is inactive.
class CoinsCollectedUIFeedback final : public engine::Component {
public:
    REFLECTED;
    void Initialize(const engine::Vector3& anchor, uint64_t amount, bool isGain);

protected:
    void OnCreated() override;
    void OnLateUpdate() override;

private:
    engine::RichText* amountText = nullptr;
    engine::RichText* sign = nullptr;
    engine::Vector3 anchorPosition{0, 0, 0};
    float age = 0;  // seconds
};

}  // namespace Kelvane::Orvo
