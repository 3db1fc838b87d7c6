/*
 * Shows by text, colour and picture whether the track is closed, and reports the same to the
 * tutorial. Text and image are each optional.
 */
#include "game/CoasterBuilder/Views/CoasterTrackCompletionStatusUI.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Tutorial/TutorialTypes.h"

REFLECT(Kelvane::Orvo::CoasterTrackCompletionStatusUI, coasterTrackCompletionText, coasterTrackCompletionImage, coasterTrackCompleteSprite,
        coasterTrackIncompleteSprite, completeStatusTextColor, incompleteStatusTextColor)

namespace Kelvane::Orvo {

void CoasterTrackCompletionStatusUI::UpdateStatus(bool trackIsClosed) {
    if (coasterTrackCompletionText) {
        coasterTrackCompletionText->SetText(
            Localized(trackIsClosed ? "view__coaster_builder__track_closed" : "view__coaster_builder__track_opened"));
        coasterTrackCompletionText->SetColor(trackIsClosed ? completeStatusTextColor : incompleteStatusTextColor);
    }
    if (coasterTrackCompletionImage)
        coasterTrackCompletionImage->SetPicture(trackIsClosed ? coasterTrackCompleteSprite : coasterTrackIncompleteSprite);
    // Sent on each call, even if the state is the same as before or there is nothing to show it
    // on. The tutorial gets a number: 1 for closed, 0 for open.
    EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{TutorialEvent::Coaster_TrackIsClosed, trackIsClosed ? 1.f : 0.f});
}

}  // namespace Kelvane::Orvo
