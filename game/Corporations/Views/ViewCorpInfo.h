/*
 * Declares the part of a corporation's page that writes its data into labels and a logo. It holds
 * only pointers to these and no copy of the corporation.
 */
#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class Corporation;
class CorporationLogo;

// What a corporation says of itself, on its page.
class ViewCorpInfo final : public engine::Component {
public:
    REFLECTED;
    void Show(const Corporation& corporation);

private:
    // May stay null: Show tests it before use.
    CorporationLogo* corpLogo = nullptr;
    engine::Label *txtCorpName = nullptr, *txtCorpID = nullptr, *txtCorpDescription = nullptr;
    engine::Label *txtMemberAmount = nullptr, *txtMinParkValue = nullptr, *txtLevelRequirement = nullptr, *txtCorpType = nullptr;
};

}  // namespace Kelvane::Orvo
