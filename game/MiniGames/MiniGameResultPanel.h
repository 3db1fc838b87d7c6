#pragma once
#include <memory>
#include <vector>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/HUD/CurrencyCelebrationController.h"
#include "game/MiniGames/MiniGamesManager.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class RowList;
struct Price;

// A currency that a play has brought. Its amount is counted.
class MiniGamesViewReward final : public engine::Component {
public:
    REFLECTED;
    void Initialize(const Price& reward);
    void Double();

private:
    engine::Image* currencyIcon = nullptr;
    engine::Label* amountText = nullptr;
    engine::SceneObject* doubled = nullptr;

    uint64_t amount = 0;
    std::shared_ptr<CurrencyCelebrationController> counter;
};

// What a play has brought, told step by step. All of it is the player's already.
class MiniGameResultPanel final : public engine::Component {
public:
    REFLECTED;
    engine::Task<> Show(MiniGamesManager::Result result, int32_t points);  // until the player may tap
    void ShowDoubled();
    engine::Vector3 GetRewardPosition() const;  // from where it flies to the HUD

private:
    std::vector<engine::SceneObject*> stars;  // one for each mark that was reached
    engine::Label* scoreText = nullptr;
    engine::Label* previousHighScoreText = nullptr;
    engine::SceneObject* newHighScore = nullptr;
    RowList* rewards = nullptr;  // of MiniGamesViewReward
    engine::SceneObject* noRewards = nullptr;
    engine::SceneObject *advisorWin = nullptr, *advisorFail = nullptr;
    engine::SceneObject* tapToGoOn = nullptr;
};

}  // namespace Kelvane::Orvo
