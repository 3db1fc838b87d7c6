#pragma once
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// For a player without a corporation: found one, or look for one.
class CorpCreateOrJoinDialogView final : public CorpView {
public:
    REFLECTED;
    void UI_Create();
    void UI_Join();

private:
    void OnStarted() override;
    bool IsRefused(MaybeRefused why);

    engine::Button *createButton = nullptr, *joinACorpButton = nullptr;
    engine::Label *corpCreationCost = nullptr, *txtTickets = nullptr;
    engine::SceneObject* corpCreationLock = nullptr;  // the player's level is too low
};

VIEW_ID(CorpCreateOrJoinDialogView)

}  // namespace Kelvane::Orvo
