/*
 * Fills one panel of the game selection with what MiniGamesManager tells about a game. Show has
 * two ways to end: a game that can be played goes on to ShowPrice, and one that can't gets its
 * reason and, where there is one, a button from MISSING. ShowPrice may run again later, when the
 * countdown is over, and then works from the game that Show has stored.
 */
#include "game/MiniGames/MiniGamePanel.h"

#include "engine/animation/Animator.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamePanel, gameName, description, preview, lockedMessage, playButton, playButtonText, priceIcon, price, freePlayIn, eventGroup,
        earnedVozivud)
REFLECT_OPERATIONS(MiniGamePanel, UI_Press)

// By RideState: what is missing, and the button that leads there.
struct MissingRide {
    const char *message, *button;
};
// Show uses the number of the state as the index, so the rows must stand in the order of
// RideState. Ready needs no row, because Show returns before the lookup. A null button hides the
// play button.
static constexpr MissingRide MISSING[]{{"minigames__level", nullptr},
                                       {"minigames__no_card", "minigames__find_card"},
                                       {"minigames__in_box", "minigames__take_out"},
                                       {"minigames__not_built", "minigames__place"},
                                       {"minigames__no_path", "minigames__show_ride"}};

void MiniGamePanel::Show(MiniGameTypeEnum newGame) {
    game = newGame;
    const auto ride = MiniGamesManager::GetRide(game);
    const MiniGamesManager::RideState state = MiniGamesManager::GetRideState(game);
    const bool isReady = state == MiniGamesManager::RideState::Ready;
    SetText(gameName, MiniGamesManager::GetName(game));
    SetText(description, Localized("view__minigame__shortGoal_" + std::string(engine::NameOf(game))));
    SetShown(description, isReady);
    SetShown(lockedMessage, !isReady);

    // The same panel can be shown for one game after another, so the scene of the last one goes
    // first. Without a template for the game the preview stays empty.
    if (preview) {
        for (engine::SceneObject* const before : preview->Children()) before->Destroy();
        if (const auto scene = engine::Assets::Load<engine::Template>("MiniGames/" + std::string(engine::NameOf(game)) + "_Preview")) {
            const engine::SceneObject& shown = scene->Instantiate(preview);
            // Inactive parts are included, so that one which is switched on later stands still as
            // well.
            for (engine::Animator* const part : shown.GetAllBelow<engine::Animator>(engine::Inactive::Include)) part->SetEnabled(isReady);
        }
    }
    if (isReady) return ShowPrice();
    const MissingRide& missing = MISSING[static_cast<size_t>(state)];
    // A game without a ride counts as Locked, and its text then gets 0 as the level.
    SetText(lockedMessage, Localization::Instance()->GetFormatted(missing.message, ride ? ride->levelUnlock : 0));
    SetShown(playButton, missing.button != nullptr);
    SetText(playButtonText, missing.button ? Localized(missing.button) : std::string());
    // A price from an earlier call must not stay beside the reason.
    for (const engine::Component* const part : std::initializer_list<const engine::Component*>{priceIcon, price, freePlayIn})
        SetShown(part, false);
}

void MiniGamePanel::ShowPrice() {
    const MiniGamesManager& manager = *MiniGamesManager::Instance();
    const Price cost = manager.GetPrice(game);
    const bool isFree = cost.amount == 0;
    // An earlier Show may have hidden the button for a locked game.
    SetShown(playButton, true);
    SetText(playButtonText, Localized(isFree ? "minigames__free" : "info__play"));
    for (const engine::Component* const part : std::initializer_list<const engine::Component*>{priceIcon, price, freePlayIn})
        SetShown(part, !isFree);
    if (isFree) return;
    SetText(price, std::to_string(cost.amount));
    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(cost.currency);
    if (priceIcon && image) priceIcon->SetPicture(image->CurrencySprite());
    if (!freePlayIn) return;
    // ShowPrice runs for each playable Show and again when the countdown ends. Without the flag
    // each run would add the callback once more.
    if (!isWaiting) freePlayIn->onOver.Add({this, &MiniGamePanel::ShowPrice});
    isWaiting = true;
    freePlayIn->CountTo(manager.GetNextFreePlay());
}

void MiniGamePanel::ShowEvent(bool isFeatured, int32_t teddyBears) {
    SetShown(eventGroup, isFeatured);
    SetText(earnedVozivud, std::to_string(teddyBears));
}

}  // namespace Kelvane::Orvo
