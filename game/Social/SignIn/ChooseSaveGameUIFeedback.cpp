#include "game/Social/SignIn/ChooseSaveGameUIFeedback.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ChooseSaveGameUIFeedback, savegameLevelText, savegameParkValueText, savegameCoinsText, savegameTicketsText, savegameTitleType,
        savegameLastPlayed, savegamePlayfabID)

void ChooseSaveGameUIFeedback::SetTextFeedback(const ChooseSaveGameData& data) {
    SetText(savegameLevelText, data.savegameLevelText);
    SetText(savegameParkValueText, data.savegameParkValueText);
    SetText(savegameCoinsText, data.savegameCoinsText);
    SetText(savegameTicketsText, data.savegameTicketsText);
    SetShown(savegamePlayfabID, false);  // never shown
}
void ChooseSaveGameUIFeedback::SetTitleText(const std::string& title) {
    if (!title.empty()) SetText(savegameTitleType, title);
}
void ChooseSaveGameUIFeedback::SetLastPlayedText(const std::string& text) {
    if (!text.empty()) SetText(savegameLastPlayed, text);
}

}  // namespace Kelvane::Orvo
