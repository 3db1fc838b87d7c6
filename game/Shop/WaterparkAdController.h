#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Pays fame in the water park for a video, once in some hours. Not offered without an advertiser.
class WaterparkAdController final : public engine::Component {
public:
    REFLECTED;
    static bool IsOffered();
    void UI_WatchAd();
};

}  // namespace Kelvane::Orvo
