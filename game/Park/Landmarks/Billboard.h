#pragma once
#include "game/Park/Landmarks/LandmarkCooldown.h"

namespace Kelvane::Orvo {

struct BillboardData;

// Gives tickets for a video, and then rests.
class Billboard final : public engine::Object {
public:
    void Load(const BillboardData& record);
    BillboardData GetRecord() const;

    bool IsBillboardOnCooldown() const { return cooldown.IsActive(); }
    engine::TimeSpan GetBillboardCooldownTime() const { return cooldown.GetRemainingTime(); }
    bool StartBillboardCooldown();            // false when it rests already
    static void OnBillboardVideoCompleted();  // pays, also when the park is closed by now

private:
    void StopBillboardCooldown();
    LandmarkCooldown cooldown{{this, &Billboard::StopBillboardCooldown}};
};

}  // namespace Kelvane::Orvo
