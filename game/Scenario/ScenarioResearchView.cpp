/*
 * Lists the ScenarioResearchManager's offers as cards and starts the one that the player picks.
 * TransitionIn ties each card to its offer's index; a click goes from the card's button through
 * onChosen to Research, and the view closes once that has succeeded. Meanwhile ShowAllOffers
 * glides the list to its far end and back. The two share safeFrom, which holds back a choice while
 * the list moves and shortly after.
 */
#include "game/Scenario/ScenarioResearchView.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/input/Input.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Scenario/ScenarioResearchManager.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ScenarioResearchCard, title, time, amount, cost, icon, coinIcon, ticketIcon, vipIcon, researchButton)
REFLECT(Kelvane::Orvo::ScenarioResearchView, list, offers)
REFLECT_BASE(Kelvane::Orvo::ScenarioResearchView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioResearchView, UI_CloseView)

namespace Kelvane::Orvo {

// The pack's total times the level multiplier, rounded up: 10 cards at 1.25 make 12.5 and read as
// 13. An unknown pack gives an empty text.
static std::string CountCards(const std::string& packId) {
    const auto pack = CardPack::GetCardPackOfPackId(packId);
    if (!pack) return {};
    const float cards = PlayerLevel::GetCardAmountMultiplierForPlayerLevel(pack.get(), -1) * static_cast<float>(pack->total);
    return Localization::Instance()->StringFormatGameCurrency(engine::ToInteger<uint64_t>(std::ceil(cards)));
}

void ScenarioResearchCard::Show(const ScenarioResearchTable& offer) {
    const bool costsTickets = offer.ticket > 0;
    const Localization& texts = *Localization::Instance();
    SetText(title, Localized(offer.title));
    SetText(time, texts.StringFormatMinutes(ScenarioResearchManager::Instance()->GetDuration(offer).TotalMinutes()));
    SetTextOrHide(amount, CountCards(offer.cardPackId));
    // Tickets win when a row has both prices. A negative price becomes 0 first, as the cast to
    // unsigned would turn it into a huge number.
    SetText(cost, texts.StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, costsTickets ? offer.ticket : offer.coin))));
    if (const auto picture = engine::Assets::Load<engine::Picture>(offer.image); icon && picture) icon->SetPicture(picture);
    SetShown(ticketIcon, costsTickets);
    SetShown(coinIcon, !costsTickets);
    SetShown(vipIcon, Account::Instance()->IsVIP());
}
void ScenarioResearchCard::OnCreated() {
    if (researchButton) researchButton->OnClick().Add({this, [this] { onChosen(); }});
}

void ScenarioResearchView::TransitionIn() {
    ScenarioResearchManager& research = *ScenarioResearchManager::Instance();
    for (size_t i = 0; offers && i < research.GetOffers().size(); ++i)
        if (auto* const card = offers->Add<ScenarioResearchCard>()) {
            card->Show(research.GetOffers()[i]);
            // The index is copied, since the loop is over by the time of a click. When Research
            // refuses, the view stays open for another choice.
            card->onChosen = {this, [this, i] {
                                  if (engine::Clock::TimeAsDouble() < safeFrom) return;
                                  if (ScenarioResearchManager::Instance()->Research(i)) Close();
                              }};
        }
    BaseView::TransitionIn();
    if (list && offers) StartTask(ShowAllOffers());
}

// Who aims at an offer while the list glides would pay for another one. So it does that once, before anybody has read and chosen.
engine::Task<> ScenarioResearchView::ShowAllOffers() {
    constexpr float REST = 1, GLIDE = 1, AIMING = 0.5f;  // seconds
    const auto isTouched = [] { return !engine::Input::Touches().empty(); };
    // Without this wait, that finger would count as a touch below and end the tour at once.
    co_await engine::Until([] { return engine::Input::Touches().empty(); });  // the one that has opened this
    for (const float end : {1.f, 0.f}) {
        for (float rest = 0; rest < REST; rest += engine::Clock::DeltaTime()) {
            if (isTouched()) co_return;
            co_await engine::NextFrame();
        }
        for (float time = 0; time < GLIDE; co_await engine::NextFrame()) {
            if (isTouched()) co_return;
            // Held at GLIDE, so that the last step lands exactly on the end, also after a long
            // frame.
            time = std::min(GLIDE, time + engine::Clock::DeltaTime());
            // Renewed at each step: if the last one comes at second 20, choices count from 20.5. A
            // touch that stops the glide leaves this as it is, so a quick tap buys nothing.
            safeFrom = engine::Clock::TimeAsDouble() + AIMING;
            list->SetHorizontalNormalizedPosition(engine::Lerp(1 - end, end, time / GLIDE));
        }
    }
}

}  // namespace Kelvane::Orvo
