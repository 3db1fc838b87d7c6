#pragma once
#include <deque>
#include <memory>

#include "engine/core/Task.h"
#include "game/Cardulum/Packs/CardCeremonyTypes.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Shows the player, one after the other, what has become of their cards: packs that are opened, cards that were upgraded or traded, and
// recaps of what they have received. CardInventory starts most of them. All of it is theirs before its ceremony, so one that never comes
// loses nothing. Ceremonies outlive the parks: what was won in one is shown in the next, but for upgrades. Cards of the main park that are
// still to be shown when the game ends come there as one pack after the next start. It is made when the game has started, since it is asked
// by events too.
class CardCeremonies final : public engine::Object, public IEventObserver, public ManagerOnDemand<CardCeremonies, Lifetime::Login> {
public:
    CardCeremonies();

    // It comes once a park is on the screen and no other ceremony is.
    void RequestCeremony(std::shared_ptr<CeremonyRequest> request);
    void Clear();  // forgets all that wait: the account goes

    // ---- Who rewards the player in several steps waits for `UntilOver` before each.
    bool IsShowing() const { return shown != nullptr; }
    bool IsCeremonyActive() const;  // one is shown, or has closed within the last ten frames
    bool IsBusy() const;            // or is about to be shown
    engine::Task<> UntilOver();
    // Of the packs that come together, only the last one ends the opening. One that can't come yet doesn't count: what holds it up may wait
    // for this end.
    bool IsPackNext() const;

    // Packs and recaps that others ask for by event, and the park that was entered.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- The ceremony view's side of it
    std::shared_ptr<CeremonyRequest> BeginNext();  // none when there is nothing to show any more
    // It is over, also when it was passed over or the park was left meanwhile: then the next may begin. It raises the end that belongs to
    // its kind (OpenPackEnded, PurchaseRecapEnded, CardUpgradeEnded, OpenTradingFairPackEnded), so no ceremony does that itself.
    void End();

private:
    void RequestRecap(RewardOrigin origin, const RecapCeremonyParameters& received);  // and the packs in it
    void AskForScreen();
    std::shared_ptr<CeremonyRequest> FindNext() const;  // the first that may come now, or none
    void ChooseNext(bool& mayShow);                     // the pop-up queue asks whether to open the view
    void ShowUnseen();                                  // of the last run
    void NoteUnseen() const;

    std::deque<std::shared_ptr<CeremonyRequest>> waiting;
    std::shared_ptr<CeremonyRequest> next, shown;
    int64_t lastEnd = -1000;  // the frame
    bool hasShownUnseen = false;
};

}  // namespace Kelvane::Orvo
