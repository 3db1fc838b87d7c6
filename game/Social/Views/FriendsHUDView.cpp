/*
 * Shows another player's park in brief: who owns it, how many peeps it holds and how satisfied
 * they are. The numbers are read from the simulation once, in TransitionIn, while the owner's id
 * arrives separately through UpdateView. The return button asks VisitPark to end the visit.
 */
#include "game/Social/Views/FriendsHUDView.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Social/Friends/PlayerRow.h"
#include "game/Social/Friends/VisitPark.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(FriendsHUDView, player, peepsAmountText, peepSatisfactionText, peepSatisfactionIcon, returnButton)
REFLECT_BASE(FriendsHUDView, BaseView)
REFLECT_OPERATIONS(FriendsHUDView, ReturnToPark)

void FriendsHUDView::TransitionIn() {
    BaseView::TransitionIn();
    const Localization& texts = *Localization::Instance();
    const auto satisfaction = static_cast<float>(SimulationManager::GetPeepsSatisfaction());
    // Held at 0 before the cast, since a negative count would turn into a huge unsigned number.
    SetText(peepsAmountText,
            texts.StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, SimulationManager::Instance()->GetPeepsInThePark()))));
    SetText(peepSatisfactionText, texts.StringFormatPercentage(satisfaction));
    // The index is asked for with a fraction, the text above with a percentage: 75 becomes 0.75.
    // Pictures are numbered from 1, so index 0 loads "Face1".
    const int32_t face = SimulationParameters::GetPeepOverallSatisfactionIndex(satisfaction / 100);
    if (const auto picture = engine::Assets::Load<engine::Picture>("UI/Pictures/Face" + std::to_string(face + 1));
        picture && peepSatisfactionIcon)
        peepSatisfactionIcon->SetPicture(picture);
}

void FriendsHUDView::UpdateView(const engine::Data& data) {
    if (const auto* const playerId = data.As<std::string>(); playerId && player) player->ShowPlayer(*playerId);
}

void FriendsHUDView::ReturnToPark() { VisitPark::RequestEndFriendParkVisit(); }

}  // namespace Kelvane::Orvo
