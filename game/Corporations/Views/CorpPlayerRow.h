#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "game/Social/Friends/PlayerRow.h"

namespace engine {
class Button;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
struct MemberData;

// A player in a list of the corporation's, or on a card, with what the corporation adds. The screen says what a press means.
class CorpPlayerRow final : public PlayerRow {
public:
    REFLECTED;
    void ShowMember(const MemberData& member);  // with the role
    void ShowRole(const std::string& role);     // none: it is hidden
    void ShowExpiration(engine::DateTime end);  // of an invitation; server time
    void ShowDone();                            // the text for it, in place of the buttons: such as "invited"
    void UI_Press() { onPressed(*this); }
    void UI_Refuse() { onRefused(*this); }

    engine::Callback<CorpPlayerRow&> onPressed, onRefused;

private:
    void OnKnown(const PlayerBasicInfoSaveData& record) override;

    engine::Label* playerCorpRole = nullptr;
    engine::Image* imgMemberRank = nullptr;
    engine::Label* playerCardsDonated = nullptr;
    Countdown* timeToRespond = nullptr;
    engine::Button *button = nullptr, *refuseButton = nullptr;
    engine::SceneObject* doneText = nullptr;
};

}  // namespace Kelvane::Orvo
