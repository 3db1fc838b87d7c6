#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Data.h"
#include "engine/render/Font.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

VIEW_ID(BiggerParkLockedDialogView)
VIEW_ID(DebugGameDialogView)
VIEW_ID(ForceReloadView)
VIEW_ID(GameDialogView)
VIEW_ID(GameDialogView_NonScroll)
VIEW_ID(GameOverDialogView)
VIEW_ID(GoToShopView)
VIEW_ID(InternetConnectionCheckView)
VIEW_ID(ScenarioSummaryPopupView)
VIEW_ID(ScrollableGameDialogView)
VIEW_ID(SkipTutoPopupView)
VIEW_ID(SocialConfirmationView)

class GameDialogView;
struct GameDialogParameters;

// What the general dialog shows and calls. Its maker fills it and lets it Show.
class GameDialog final : public engine::Object {
public:
    using AcceptCallback = engine::Callback<const engine::Data&, GameDialogView*>;

    // These close the loading overlay, which would cover the dialog.
    GameDialog() : GameDialog(std::string()) {}
    explicit GameDialog(std::string message);
    GameDialog(int32_t viewId, AcceptCallback acceptButtonCallback);
    explicit GameDialog(const GameDialogParameters& parameters);  // this one leaves it open
    // One that only its button closes. The texts are localization keys; a text that is no key is shown as it is.
    static std::shared_ptr<GameDialog> Notice(const std::string& title, const std::string& message, AcceptCallback onAccepted = {},
                                              const std::string& button = "generic__ok");

    // Hands it to the queue of pop-ups, which opens it at once if the screen allows it.
    void Show(int32_t viewID = View::GameDialogView, bool isExclusive = false);

    std::string message, title, cost;
    bool closeButtonEnabled = true, checkboxEnabled = false;
    bool coinIconEnabled = false, ticketIconEnabled = false, heartIconEnabled = false;
    bool useRedButton = false;
    engine::TextAnchor alignement = engine::TextAnchor::MiddleCenter;
    std::string acceptButtonString;  // empty: no such button
    engine::Data acceptButtonCallbackData;
    AcceptCallback acceptButtonCallback;
    engine::Data closeButtonCallbackData;
    engine::Callback<const engine::Data&> closeButtonCallback;
    bool shouldDismissOnButtonClicked = true;
    int32_t viewId = -1;  // -1: the dialog's own
};

}  // namespace Kelvane::Orvo
