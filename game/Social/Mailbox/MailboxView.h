#pragma once
#include <memory>

#include "game/Loading/QuestionView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CorporationLogo;
class Letter;
class LetterRow;
class RowList;

// The player's mail: the list, and beside it the letter that was chosen, with what can be done about it. Opening one marks it as read; when
// one goes, the next one opens.
class MailboxView final : public QuestionView {
public:
    REFLECTED;
    using QuestionView::TransitionIn;
    void TransitionIn() override;

    // ---- What the open letter offers, each shown where it fits
    void UI_DeleteMessage();
    void UI_ClaimCard();
    void UI_ViewCorpInfo();
    void UI_AcceptInvite();
    void UI_RefuseInvite();

private:
    void ShowLetters();  // and opens the one that was open, or the first
    void Read(LetterRow& row);
    void ShowLetter();
    void Delete(const std::shared_ptr<Letter>& gone);

    RowList* letters = nullptr;  // of LetterRow
    engine::SceneObject* noMail = nullptr;

    // The letter
    engine::SceneObject* page = nullptr;
    engine::Label *title = nullptr, *message = nullptr;
    CorporationLogo* corpLogo = nullptr;
    engine::Image* cardImage = nullptr;
    engine::Button *deleteButton = nullptr, *claimButton = nullptr, *viewCorpButton = nullptr, *acceptButton = nullptr,
                   *refuseButton = nullptr;

    std::shared_ptr<Letter> letter;  // the open one
};

VIEW_ID(MailboxView)

}  // namespace Kelvane::Orvo
