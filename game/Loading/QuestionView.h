#pragma once
#include "engine/core/Reply.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class LoadingOverlayController;

// The base of screens that ask the backend something. Each question covers the screen until its answer has come, and `tell` says to the
// player why it was refused:
//
//     Friends::Instance()->Accept(playerId, Ask<void, FriendCodeErrors>({this, &SocialView::OnAccepted}, &FriendRefusals::Show));
//
// Panels on a screen use the one that they find above them.
class QuestionView : public BaseView {
public:
    REFLECTED;
    template <class Success, class Refusal>
    engine::Reply<Success, Refusal> Ask(engine::CallbackFor<Success> onSuccess, void (*tell)(Refusal),
                                        engine::Callback<Refusal> onRefused = {}) {
        const auto refused = [tell, onRefused](Refusal reason) {
            tell(reason);
            onRefused(reason);
        };
        Cover();
        return {Uncovering(onSuccess), Uncovering(engine::Callback<Refusal>(this, refused))};
    }
    // Where it can only fail, the server is to blame.
    template <class Success = void>
    engine::Reply<Success> Ask(engine::CallbackFor<Success> onSuccess = {}, engine::Callback<> onFailed = {}) {
        const auto failed = [onFailed] {
            TellOfServerError();
            onFailed();
        };
        Cover();
        return {Uncovering(onSuccess), Uncovering(engine::Callback<>(this, failed))};
    }

    virtual void UI_CloseView();  // with its sound
    using BaseView::TransitionIn;
    void TransitionIn() override;

protected:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Button* closeButton = nullptr;

private:
    template <class... A>
    engine::Callback<A...> Uncovering(engine::Callback<A...> then) {
        return {this, [this, then](A... answer) {
                    Uncover();
                    then(static_cast<A&&>(answer)...);
                }};
    }
    void Cover();
    void Uncover();  // once all that was asked has its answer
    static void TellOfServerError();

    LoadingOverlayController* loadingOverlayController = nullptr;
    int questions = 0;
};

}  // namespace Kelvane::Orvo
