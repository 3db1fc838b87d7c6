/*
 * Shrinks an element to nothing, on call or whenever it is enabled, and reports the end to one
 * callback.
 */
#pragma once
#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets its element shrink away.
class ShrinkAnim final : public engine::Component {
public:
    REFLECTED;
    void PlayAnimation();
    // Replaces the earlier callback. It stays set, so it is called after each completed run.
    void SetOnAnimComplete(engine::Callback<> callback) { onAnimComplete = std::move(callback); }

private:
    void OnEnabled() override;

    bool playOnEnable = false;
    engine::Callback<> onAnimComplete;
};

}  // namespace Kelvane::Orvo
