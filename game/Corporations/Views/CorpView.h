#pragma once
#include <string>
#include <utility>

#include "game/Corporations/CorpRefusal.h"
#include "game/Loading/QuestionView.h"

namespace Kelvane::Orvo {

// The base of the corporations' screens. What a screen asks goes through Ask, which covers it until the answer has come and tells the
// player why something was refused:
//
//     CorpMembership::Join(groupId, Ask<CorpMembership::Joined>({this, &CorpSearchView::OnJoined}));
class CorpView : public QuestionView {
public:
    REFLECTED;
    template <class Success = void>
    CorpReply<Success> Ask(engine::CallbackFor<Success> onSuccess = {}, engine::Callback<CorpRefusal> onRefused = {}) {
        return QuestionView::Ask<Success, CorpRefusal>(std::move(onSuccess), &CorpRefusals::Show, std::move(onRefused));
    }

protected:
    // Asks before what can't be taken back. The message is in the player's language, the title a localization key.
    void Confirm(const std::string& title, std::string message, engine::Callback<> onAccepted);
    static void Tell(const std::string& key, const std::string& value = {});  // a short message; {0}: the value
    // A button that is refused only looks so: its press tells why.
    static void ShowRefused(const engine::Component* button, bool isRefused);
};

}  // namespace Kelvane::Orvo
