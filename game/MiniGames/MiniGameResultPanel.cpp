/*
 * Tells the end of a play as a timed sequence and counts its rewards up. Show is a coroutine whose
 * waits set the pace of the stars, the new record and the reward rows; it is done once the hint to
 * tap is visible. ShowDoubled works on the rows that Show has added, so it has to come afterwards.
 */
#include "game/MiniGames/MiniGameResultPanel.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/L10N/Localization.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamesViewReward, currencyIcon, amountText, doubled)
REFLECT(MiniGameResultPanel, stars, scoreText, previousHighScoreText, newHighScore, rewards, noRewards, advisorWin, advisorFail, tapToGoOn)

static void PopIn(engine::SceneObject* part) {
    // A part that the screen lacks is skipped, and its sound with it.
    if (!part) return;
    part->SetActive(true);
    engine::PunchScale(*part, engine::Vector3(0.2f), 0.5f, 3);
    SoundManager::Play(&SoundBank::StatsPopIn);
}

void MiniGamesViewReward::Initialize(const Price& reward) {
    amount = reward.amount;
    const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(reward.currency);
    if (currencyIcon && image) currencyIcon->SetPicture(image->CurrencySprite());
    SetShown(doubled, false);
    // Double counts on with this counter, so Initialize must have run before it.
    counter = engine::Make<CurrencyCelebrationController>(currencyIcon, amountText);
    counter->StartRefreshLerpCurrency(0, amount, CountWait::None);
}
void MiniGamesViewReward::Double() {
    PopIn(doubled);
    // Goes on from where the first count ended: 50 runs from 50 to 100. The field itself keeps the
    // single amount.
    counter->StartRefreshLerpCurrency(amount, amount * 2, CountWait::None);
}

engine::Task<> MiniGameResultPanel::Show(MiniGamesManager::Result won, int32_t points) {
    for (engine::SceneObject* const part : {newHighScore, noRewards, advisorWin, advisorFail, tapToGoOn}) SetShown(part, false);
    for (engine::SceneObject* const star : stars) SetShown(star, false);
    // A previous best of 0 stands for none, here and at the new record below, so a first play is
    // not celebrated as a record.
    SetText(previousHighScoreText,
            won.previousBest > 0 ? Localization::Instance()->GetFormatted("minigames__best", won.previousBest) : std::string());
    SetText(scoreText, std::to_string(points));
    SetShown(this, true);
    SetShown(won.rewards.empty() ? advisorFail : advisorWin, true);
    SoundManager::Play(&SoundBank::CasinoReward);
    co_await engine::Seconds(0.5f);
    // One star for each reward, but no more than the screen has. Two rewards light two stars,
    // which takes 0.7 seconds.
    for (size_t i = 0; i < std::min(stars.size(), won.rewards.size()); ++i) {
        PopIn(stars[i]);
        co_await engine::Seconds(0.35f);
    }
    if (won.previousBest > 0 && points > won.previousBest) {
        PopIn(newHighScore);
        SoundManager::Play(&SoundBank::LevelUp);
        CelebrationFXManager::Instance()->PlayConfetti();
        co_await engine::Seconds(0.8f);
    }
    // The rows follow the entries of the sum, not the single marks.
    const Reward sum = won.GetSum();
    if (sum.money.empty()) PopIn(noRewards);
    for (auto next = sum.money.begin(); next != sum.money.end(); ++next) {
        if (auto* const row = rewards ? rewards->Add<MiniGamesViewReward>() : nullptr) {
            row->Initialize({next->first, next->second});
            PopIn(&row->Host());
        }
        co_await engine::Seconds(0.4f);
    }
    co_await engine::Seconds(0.6f);
    SetShown(tapToGoOn, true);
}

void MiniGameResultPanel::ShowDoubled() {
    if (rewards)
        for (MiniGamesViewReward* const row : rewards->Rows<MiniGamesViewReward>()) row->Double();
}
// Without a list of rewards the place of the panel itself serves.
engine::Vector3 MiniGameResultPanel::GetRewardPosition() const { return rewards ? rewards->Host().Position() : Host().Position(); }

}  // namespace Kelvane::Orvo
