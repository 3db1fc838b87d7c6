#include "game/Corporations/Views/CorpForm.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Toggle.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/Social/ProfanityDialog.h"

namespace Kelvane::Orvo {

REFLECT(CorpForm, inputFieldCorpName, inputFieldCorpDescription, nameLock, corporationLogo, logoButton, inputFieldPlayerLevel,
        inputFieldParkValue, inviteOnly, tooltips, profanityDialog)
REFLECT_OPERATIONS(CorpForm, UI_OpenLogoCreator, UI_TouchName, UI_ToggleTooltip)

void CorpForm::ShowNew() { NOT_BUILT_YET(""); }
bool CorpForm::ShowExisting(const CorpData&) {
    NOT_BUILT_YET("");
    return false;
}
CorpData CorpForm::GetData() const {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpForm::WhyNotSend() const {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpForm::Check() {
    NOT_BUILT_YET("");
    return {};
}
void CorpForm::UI_OpenLogoCreator() { NOT_BUILT_YET(""); }
void CorpForm::UI_TouchName() { NOT_BUILT_YET(""); }
void CorpForm::UI_ToggleTooltip(int32_t) { NOT_BUILT_YET(""); }
void CorpForm::OnStarted() { NOT_BUILT_YET(""); }
bool CorpForm::EmptyProfaneTexts() {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
