#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"

namespace engine {
class Button;
class InputField;
class Toggle;
}  // namespace engine

namespace Kelvane::Orvo {

class CorporationLogo;
class ProfanityDialog;

// What a corporation says of itself, to be filled in: by who founds it and by who edits it. Numbers below the least that the game allows
// rise to it when their field is left.
class CorpForm final : public engine::Component {
public:
    REFLECTED;
    void ShowNew();
    // The name can't be changed, unless it has bad words in it. True when anything had: it is gone, and the player is told.
    bool ShowExisting(const CorpData& corpData);
    CorpData GetData() const;
    MaybeRefused WhyNotSend() const;
    // The same with what takes longer to find out. A text that can't stay is emptied.
    MaybeRefused Check();
    engine::CallbackList<> onChanged;

    void UI_OpenLogoCreator();
    void UI_TouchName();  // says that it stays as it is

    // What may be typed, for input fields.
    static char32_t FilterName(char32_t c);
    static char32_t FilterDescription(char32_t c);
    static char32_t FilterNumber(char32_t c);

private:
    void OnCreated() override;
    void Show(const CorpData& corpData);
    void SetNameLocked(bool isLocked);
    bool EmptyProfaneTexts();
    bool EmptyUnreadableTexts();
    int32_t GetPlayerLevel() const;
    int64_t GetParkValue() const;

    engine::InputField *inputFieldCorpName = nullptr, *inputFieldCorpDescription = nullptr;
    engine::SceneObject* nameLock = nullptr;  // over the name, where it stays as it is
    CorporationLogo* corporationLogo = nullptr;
    engine::Button* logoButton = nullptr;
    engine::InputField *inputFieldPlayerLevel = nullptr, *inputFieldParkValue = nullptr;
    engine::Toggle* inviteOnly = nullptr;
    ProfanityDialog* profanityDialog = nullptr;

    CorpData shown;
};

}  // namespace Kelvane::Orvo
