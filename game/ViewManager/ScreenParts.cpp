/*
 * Switches and fills parts of a screen that may be missing, by testing each pointer before it is
 * used.
 */
#include "game/ViewManager/ScreenParts.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

void SetShown(engine::SceneObject* part, bool on) {
    if (part) part->SetActive(on);
}
void SetShown(const engine::Component* part, bool on) {
    if (part) part->Host().SetActive(on);
}
void SetText(engine::Label* label, std::string_view text) {
    if (label) label->SetText(text);
}
// An empty text is still written, so no old one stays behind.
void SetTextOrHide(engine::Label* label, std::string_view text) {
    SetShown(label, !text.empty());
    SetText(label, text);
}

}  // namespace Kelvane::Orvo
