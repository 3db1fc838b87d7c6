#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "engine/animation/Tween.h"
#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"

namespace engine {
class Image;
class Label;
class SoundClip;
}  // namespace engine

namespace Kelvane::Orvo {

// What a count waits for before it begins.
enum class CountWait {
    None,
    ShortWait,   // 1.2 seconds, or until a flying reward arrives
    LongWait,    // the same with 2.2 seconds
    PlayingVfx,  // until the flying reward has arrived
};

// Makes it visible that a currency has changed: it counts a number from the old to the new amount, and its icon pulses when the flying
// reward arrives. Each display that counts owns one.
class CurrencyCelebrationController final : public engine::Object {
public:
    CurrencyCelebrationController(engine::Image* icon, engine::Label* valueText);  // either may be none

    void SetAudioClip(std::shared_ptr<engine::SoundClip> clip) { audioClip = std::move(clip); }  // heard at each pulse
    // In place of a running count. The callback comes however it ends, also if the display is hidden.
    void StartRefreshLerpCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait, engine::Callback<> onLerpCurrencyDone = {});
    void On2DVFXStarted();  // the flying reward has arrived
    // False while it counts or waits. Then nobody else writes the number.
    bool CanUpdateValue() const { return !IsPlayingCelebration(); }
    bool IsPlayingCelebration() const { return isLerpingCurrency || shouldWaitForVfxTiming; }
    void Reset();  // when its display is enabled again

private:
    engine::Task<> Count(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait, engine::Callback<> onLerpCurrencyDone);
    void Write(uint64_t amount) const;

    engine::Ref<engine::Image> icon;
    engine::Ref<engine::Label> valueText;
    std::shared_ptr<engine::SoundClip> audioClip;
    engine::TweenPointer pulsing;
    engine::TaskHandle counting;
    uint64_t newAmount = 0;
    bool isLerpingCurrency = false, shouldWaitForVfxTiming = false;
};

}  // namespace Kelvane::Orvo
