/*
 * Fills the panel of one save with texts that are handed to it finished. SetTextFeedback sets four
 * labels together and leaves the last-played label alone, so that text can come separately through
 * SetLastPlayedText.
 */
#include "game/Social/SignIn/ChooseSaveGameUIFeedback.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ChooseSaveGameUIFeedback, savegameLevelText, savegameParkValueText, savegameCoinsText, savegameTicketsText, savegameLastPlayed)

void ChooseSaveGameUIFeedback::SetTextFeedback(const ChooseSaveGameData& data) {
    // A label that the template lacks is still nullptr here and goes to SetText as it is.
    SetText(savegameLevelText, data.savegameLevelText);
    SetText(savegameParkValueText, data.savegameParkValueText);
    SetText(savegameCoinsText, data.savegameCoinsText);
    SetText(savegameTicketsText, data.savegameTicketsText);
}
void ChooseSaveGameUIFeedback::SetLastPlayedText(const std::string& text) { SetText(savegameLastPlayed, text); }

}  // namespace Kelvane::Orvo
