#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Corporation;
class CorporationLogo;

// A corporation in a list: one that was found, or one that invites the player. The screen says what its buttons do.
class CorpRow final : public engine::Component {
public:
    REFLECTED;
    void Show(const std::string& groupId, const CorpData& corpData, int32_t memberCount);
    void Show(const Corporation& corporation);
    const std::string& GroupId() const { return groupId; }
    const CorpData& Data() const { return corpData; }
    void UI_Join();  // grey where it would be refused; then it says why
    void UI_Visit() { onVisit(*this); }
    void UI_Refuse() { onRefuse(*this); }

    engine::Callback<CorpRow&> onJoin, onVisit, onRefuse;

private:
    CorporationLogo* corpLogo = nullptr;
    engine::Label *txtCorpName = nullptr, *txtCorpDescription = nullptr, *txtMemberCount = nullptr;
    engine::Button *buttonJoin = nullptr, *buttonVisit = nullptr, *buttonRefuse = nullptr;

    MaybeRefused WhyNotJoin() const;

    bool isInvitation = false;
    std::string groupId;
    CorpData corpData;
    int32_t memberCount = 0;
};

}  // namespace Kelvane::Orvo
