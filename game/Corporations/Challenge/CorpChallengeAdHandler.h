#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Pays the corporation's stars for a video, once in a while. Not offered without an advertiser.
class CorpChallengeAdHandler final : public engine::Component {
public:
    REFLECTED;
    static bool IsOffered();
    void UI_WatchAd();
};

}  // namespace Kelvane::Orvo
