#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Data.h"
#include "engine/render/Font.h"

namespace Kelvane::Orvo {

class GameDialogView;
struct GameDialogParameters;

// What the general dialog shows and calls. Its maker fills it and hands it to the queue of pop-ups as the view's data.
class GameDialog final : public engine::Object {
public:
    using AcceptCallback = engine::Callback<const engine::Data&, GameDialogView*>;

    // These close the loading overlay, which would cover the dialog.
    GameDialog() : GameDialog(std::string()) {}
    explicit GameDialog(std::string message);
    GameDialog(int32_t viewId, AcceptCallback acceptButtonCallback);
    explicit GameDialog(const GameDialogParameters& parameters);  // this one leaves it open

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
