/*
 * Fills each bundle with the first of its packs on sale, sells them and closes itself.
 * TransitionIn refreshes all bundles and takes the countdown from the first that has a pack; if
 * none has one, it closes a frame later. Skipping, the back button, a finished purchase and the
 * end of the countdown all go through Close. TransitionOut brings the music back and lets the next
 * pop-up come.
 */
#include "game/Shop/Views/BundleOfferView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/L10N/Localization.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackContentList.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::BundleOffer, packIds, title, price, contents)
REFLECT(Kelvane::Orvo::BundleOfferView, bundles, endsIn)
REFLECT_BASE(Kelvane::Orvo::BundleOfferView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::BundleOfferView, UI_Buy, UI_Skip)

namespace Kelvane::Orvo {

bool BundleOffer::Refresh() {
    pack = nullptr;
    for (const std::string& id : packIds) {
        const auto candidate = Shop::HasInstance() ? Shop::GetShopPackOfId(id) : nullptr;
        // Once a pack is found the others are passed over: of A, B and C with B and C on sale, B
        // stays. Before there is a shop no candidate is found, and the bundle hides.
        if (pack || !candidate || !Shop::Instance()->ShouldShowPack(*candidate)) continue;
        pack = candidate;
    }
    Host().SetActive(pack != nullptr);
    if (!pack) return false;
    SetText(title, Localized(pack->displayName));
    if (price) price->Show(*pack);
    if (contents) contents->Show(*pack);
    return true;
}

void BundleOfferView::TransitionIn() {
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->FadeOutBGMusic();
    BaseView::TransitionIn();
    BundleOffer* first = nullptr;
    // Refresh stands before the test for the first, so that every bundle is filled or hidden and
    // not just those up to the first hit.
    for (BundleOffer* const bundle : bundles)
        if (bundle->Refresh() && !first) first = bundle;
    // Not closed right here, as the way in is still running.
    if (!first) engine::StartTask(CloseInNextFrame());
    const auto end = first ? Shop::Instance()->GetOfferEnd(*first->GetPack()) : std::nullopt;
    SetShown(endsIn, end.has_value());
    // An offer without an end has no countdown, and the screen stays until the player acts.
    if (!endsIn || !end) return;
    endsIn->onOver.Add({this, &BundleOfferView::UI_Skip});
    endsIn->CountTo(*end);
}

engine::Task<> BundleOfferView::CloseInNextFrame() {
    co_await engine::NextFrame();
    Close();
}

void BundleOfferView::TransitionOut(ViewTransitionComplete onOutComplete) {
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->FadeInBGMusic();
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);  // the next pop-up may come
    BaseView::TransitionOut(std::move(onOutComplete));
}

void BundleOfferView::UI_Buy(int32_t bundle) {
    // A negative place becomes a huge number, so the one comparison below refuses it too.
    const auto index = static_cast<size_t>(bundle);
    if (index < bundles.size() && bundles[index]->GetPack()) StartTask(Buy(bundles[index]->GetPack()->identificationName));
}
void BundleOfferView::UI_Skip() { Close(); }

engine::Task<> BundleOfferView::Buy(std::string packId) {
    auto purchase = PackPurchase::Ask(std::move(packId));
    // A purchase that didn't succeed leaves the screen open, and the player can choose again.
    if (co_await purchase) Close();
}

}  // namespace Kelvane::Orvo
