#pragma once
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
};

}  // namespace Kelvane::Orvo
