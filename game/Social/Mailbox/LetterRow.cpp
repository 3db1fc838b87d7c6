/*
 * Fills a row of the mailbox list from a letter and keeps that letter, so that whoever handles the
 * row's callback can get it from the row.
 */
#include "game/Social/Mailbox/LetterRow.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Social/Mailbox/Letter.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(LetterRow, title, picture, unreadMark, selectedMark, timeLeft)
REFLECT_OPERATIONS(LetterRow, UI_ViewMessage)

void LetterRow::Show(std::shared_ptr<Letter> shown) {
    // From here on the member has to be used, as the parameter is empty after the move.
    letter = std::move(shown);
    const bool bringsCards = letter->Type() == MessageTypeEnum::TradeItemReceived;
    if (picture) picture->SetPicture(engine::Assets::Load<engine::Picture>(bringsCards ? "UI/Pictures/CardCommon" : "UI/Pictures/Letter"));
    SetText(title, letter->GetTitle());
    SetShown(unreadMark, !letter->IsRead());
    const auto expiry = letter->GetExpiry();
    // Set both ways, so a row that is shown again with a letter that stays loses the earlier
    // countdown.
    SetShown(timeLeft, expiry.has_value());
    if (timeLeft && expiry) timeLeft->CountTo(*expiry);
}

void LetterRow::SetSelected(bool isSelected) { SetShown(selectedMark, isSelected); }

}  // namespace Kelvane::Orvo
