/*
 * Shows amounts of coins on pooled labels and sends earned ones flying to the HUD.
 * AddCoinsCollectedUIElement passes the data through ViewManager to UpdateView, which plays it on
 * an idle label. A label is idle once it is no longer enabled, and the pool grows when none is.
 */
#include "game/HUD/UIFeedbackView.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/PreloadRequest.h"
#include "game/HUD/CoinsCollectedUIFeedback.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(UIFeedbackView, hudElements)
REFLECT_BASE(UIFeedbackView, BaseView)

void UIFeedbackView::AddCoinsCollectedUIElement(const engine::Vector3& anchorPosition, uint64_t coinsAmount, bool isGain) {
    ViewManager& views = ViewManager::Instance();
    // The view has to be added before the update below is addressed to it.
    if (!views.IsActiveView(View::UIFeedbackView)) views.AddView(View::UIFeedbackView);
    views.UpdateView(View::UIFeedbackView, CoinCollectFeedbackData{coinsAmount, anchorPosition, isGain});
}

std::shared_ptr<engine::Template> UIFeedbackView::CachedResourceCoinsCollectUIFeedback() {
    return PreloadRequest(COINS_COLLECT_UI_FEEDBACK_PATH).LoadNow();
}

void UIFeedbackView::OnCreated() {
    for (int i = 0; i < COIN_COLLECT_POOL_SIZE; ++i) AddToPool();
}

// Gives null when the template can't be loaded or has no such component; the pool gets no entry
// then.
CoinsCollectedUIFeedback* UIFeedbackView::AddToPool() {
    const auto original = CachedResourceCoinsCollectUIFeedback();
    if (!original) return nullptr;
    auto* const label = original->Instantiate(hudElements).Get<CoinsCollectedUIFeedback>();
    if (label) coinCollectPool.push_back(label);
    return label;
}

void UIFeedbackView::UpdateView(const engine::Data& data) {
    auto* const label = data.As<CoinsCollectedUIFeedback>();
    // A label can itself be the data; it is then moved under hudElements and keeps its local
    // placement.
    if (label && label->Rect()) label->Host().SetParent(hudElements, engine::Keep::Local);
    if (const auto* collected = data.As<CoinCollectFeedbackData>()) PlayCoinCollectFeedback(*collected);
}

void UIFeedbackView::PlayCoinCollectFeedback(const CoinCollectFeedbackData& data) {
    CoinsCollectedUIFeedback* free = nullptr;
    for (const auto& label : coinCollectPool)
        if (!free && label && !label->IsActiveAndEnabled()) free = label.Get();
    // With all five labels in use a sixth is made, which stays in the pool for later.
    if (!free) free = AddToPool();
    if (free) free->Initialize(data.position, data.amount, data.isGain);
    if (data.isGain) LetFly(data.position);
}

// What was earned flies to its counter, which counts when it arrives.
void UIFeedbackView::LetFly(const engine::Vector3& position) {
    MainHUDView* const hud = MainHUDView::Instance();
    engine::Vector3 start;
    // Nothing flies from a place outside the camera's sight. The call fills `start`, of which only
    // x and y are used.
    if (hud && CameraUtils::Is2DObjectOnCamera(position, {}, start)) hud->PlayCurrencyVFX(Wallet::GetParkCurrency(), {start.x, start.y, 0});
}

}  // namespace Kelvane::Orvo
