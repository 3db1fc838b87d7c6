/*
 * Declares a view that reuses a pool of labels: callers hand in place and amount through a static
 * method, and the view picks the label.
 */
#pragma once
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

class CoinsCollectedUIFeedback;

// Shows coins collected in the park as labels that float above the place.
class UIFeedbackView final : public BaseView {
public:
    REFLECTED;
    static constexpr const char* COINS_COLLECT_UI_FEEDBACK_PATH = "UIElements/CoinsCollectedUIFeedback";
    // How many labels are made at creation, not an upper limit.
    static constexpr int COIN_COLLECT_POOL_SIZE = 5;
    // Travels through ViewManager as engine::Data; UpdateView recognizes it by its type.
    struct CoinCollectFeedbackData {
        uint64_t amount = 0;
        engine::Vector3 position{0, 0, 0};  // in the park
        bool isGain = true;                 // else spent
    };

    static void AddCoinsCollectedUIElement(const engine::Vector3& anchorPosition, uint64_t coinsAmount, bool isGain);
    // Can be null, so the result has to be checked before use.
    static std::shared_ptr<engine::Template> CachedResourceCoinsCollectUIFeedback();
    void UpdateView(const engine::Data& data) override;
    void PlayCoinCollectFeedback(const CoinCollectFeedbackData& data);

protected:
    void OnCreated() override;

private:
    CoinsCollectedUIFeedback* AddToPool();
    static void LetFly(const engine::Vector3& position);

    engine::SceneObject* hudElements = nullptr;
    // Entries are tested for null before each use, and busy labels stay listed.
    std::vector<engine::Ref<CoinsCollectedUIFeedback>> coinCollectPool;
};

VIEW_ID(UIFeedbackView)

}  // namespace Kelvane::Orvo
