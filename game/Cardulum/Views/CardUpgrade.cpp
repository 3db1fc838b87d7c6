/*
 * Replays an upgrade that has already been carried out, counting each number from its old value to
 * its new one. Play sets the card and its stat rows to the level before, InitStartAndEndValues
 * works out the ranges, and Run then drives one Lerp method after another with a progress from 0
 * to 1. Copies come first, then the level, the stats row by row, the placing limit and the
 * experience. The ranges must be filled before a method that reads them is called, and stats goes
 * by the same index as the rows.
 */
#include "game/Cardulum/Views/CardUpgrade.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/BigCardUI.h"
#include "game/Cardulum/Views/CardStatsUI.h"
#include "game/Cardulum/Views/StatItem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CardUpgrade, upgradeCardUI, cardStatsUI, cardAnimator, levelText, placing, placingAdd, placingAddBack, bar, xpAdd, xpAddText,
        levelReveal, placementReveal)
REFLECT_BASE(CardUpgrade, CardCeremony)

namespace {

constexpr float START_DELAY = 0.5f, AMOUNT_TIME = 1, LEVEL_TIME = 1, SAME_STAT_TIME = 0.25f, STAT_HOLD = 0.5f, STAT_TIME = 0.3f,
                PLACING_TIME = 0.5f, XP_TIME = 0.5f;  // seconds

int32_t Rounded(float value) { return engine::RoundToInteger(value); }

}  // namespace

float CardUpgrade::Range::At(float progress) const { return start + (end - start) * std::clamp(progress, 0.0f, 1.0f); }

// The card is as good as it will be already. It is shown as it was before.
void CardUpgrade::InitStartAndEndValues() {
    const OwnedCard& card = *request->card;
    const BaseCardData& data = *card.entityData;
    const int32_t before = card.Level() - 1, spent = data.GetAmountToMerge(before);
    const auto range = [](int32_t start, int32_t end) { return Range{static_cast<float>(start), static_cast<float>(end)}; };
    // The merge has taken its copies away, so they are added back for the start: if level 3 cost
    // 20 copies and 5 are left, the count runs from 25 down to 5.
    amount = range(spent + card.amount, card.amount);
    // A card at its highest level has no next merge, so the limit of what can be stored serves as
    // the goal.
    neededAmount = range(spent, card.IsMaxLevel() ? data.GetMaxStored() : data.GetAmountToMerge(card.Level()));
    level = range(before, card.Level());
    placingLimit = range(card.GetPlacingLimitations(before)[0], card.GetPlacingLimitations(card.Level())[0]);
    for (StatItem* const row : cardStatsUI->GetItemsList()) {
        const bool isTime = row->IsTimeRelatedStat();
        // INFINITE_VALUE is a marker that Play compares exactly, so it is kept from the rounding
        // that other times get.
        const auto value = [&](float v) { return isTime && v != StatItem::INFINITE_VALUE ? std::round(v) : v; };
        stats.push_back({value(row->Value()), value(row->NextValue())});
        row->Host().SetActive(false);
    }
}

engine::Task<> CardUpgrade::Run(float seconds, engine::Callback<float> step) {
    // A run of 1 second at 0.25 seconds a frame gets 0, 0.25, 0.5 and 0.75 here. The 1 comes from
    // the call after the loop, so a hurried run still lands on its end value, and the steps can
    // tell that last call by it.
    for (float elapsed = 0; elapsed < seconds && !IsHurried(); elapsed += engine::Clock::DeltaTime()) {
        step(elapsed / seconds);
        co_await engine::NextFrame();
    }
    step(1);
}

engine::Task<> CardUpgrade::Play() {
    const std::shared_ptr<BaseCardData>& data = request->card->entityData;
    if (skipButton) SetShown(skipButton, true);
    SetShown(okButton, false);
    for (engine::SceneObject* const part : {xpAdd, levelReveal, placementReveal}) SetShown(part, false);
    upgradeCardUI->Initialize(data, {.level = request->card->Level() - 1});
    cardStatsUI->InitializeAtLevel(request->card->Level() - 1);
    InitStartAndEndValues();
    // The old numbers are drawn before the first wait, so the replay opens on them.
    LerpAmount(0);
    LerpLevel(0);
    LerpPlacing(0);
    co_await engine::Seconds(START_DELAY);

    SoundManager::Play(&SoundBank::CardUpgrade);
    auto copies = Run(AMOUNT_TIME, {this, &CardUpgrade::LerpAmount});
    co_await copies;
    auto levels = Run(LEVEL_TIME, {this, &CardUpgrade::LerpLevel});
    co_await levels;
    // A copy of the list, so that it stays the same across the waits below.
    const std::vector<StatItem*> rows = cardStatsUI->GetItemsList();
    for (size_t i = 0; i < rows.size(); ++i) {
        if (stats[i].start == StatItem::INFINITE_VALUE) continue;
        const bool changes = stats[i].start != stats[i].end;
        LerpStat(*rows[i], stats[i], 0);
        if (changes) {
            auto hold = Pause(STAT_HOLD);
            co_await hold;
        }
        auto count = Run(changes ? STAT_TIME : SAME_STAT_TIME, {this, [&, i](float share) { LerpStat(*rows[i], stats[i], share); }});
        co_await count;
    }
    if (placingLimit.start != placingLimit.end) {
        auto limit = Run(PLACING_TIME, {this, &CardUpgrade::LerpPlacing});
        co_await limit;
    }
    auto experience = Run(XP_TIME, {this, &CardUpgrade::LerpXp});
    co_await experience;

    SetShown(skipButton, false);
    SetShown(okButton, true);
    auto tap = WaitForClickCallback();
    co_await tap;
}

void CardUpgrade::LerpAmount(float progression) {
    const float copies = amount.At(progression), needed = neededAmount.At(progression);
    upgradeCardUI->SetAmountText(Rounded(copies), Rounded(needed), progression > 0 && progression < 1);
    // Without a goal the bar is full, which also avoids a division by zero.
    if (bar) bar->SetProgressBarFill(needed > 0 ? copies / needed : 1);
}

void CardUpgrade::LerpLevel(float progression) {
    const int32_t shown = Rounded(level.At(progression));
    const bool isLast = request->card->IsMaxLevel() && shown == request->card->Level();
    // From level 3 to 4 the number turns over about halfway; until then the text stays empty.
    const bool isReached = shown == static_cast<int32_t>(level.end);
    SetText(levelText, isReached ? engine::Format(Localized(isLast ? "card__level_max" : "card__level"), shown) : "");
    upgradeCardUI->SetLevelText(shown);
    // Run calls this each frame, so the active reveal serves as the mark that the animation and
    // sound have been started.
    if (!isReached || !levelReveal || levelReveal->IsActive()) return;
    levelReveal->SetActive(true);
    if (cardAnimator) cardAnimator->Play("Entry");
    SoundManager::Play(&SoundBank::Opening);
}

void CardUpgrade::LerpStat(StatItem& row, Range values, float progression) {
    if (!row.Host().IsActive()) {
        row.Host().SetActive(true);
        SoundManager::Play(&SoundBank::StatsPopIn);
    }
    const int32_t before = Rounded(row.Value());
    row.SetValue(values.At(progression));
    row.ShowGain(values.start, row.Value());  // what is in the number already
    // From 10 to 13 the sound plays when the rounded number changes, not on each frame, and the
    // closing call with 1 is silent.
    if (progression > 0 && progression < 1 && Rounded(row.Value()) != before) SoundManager::Play(&SoundBank::NumberIncrement);
}

void CardUpgrade::LerpPlacing(float progression) {
    const int32_t limit = Rounded(placingLimit.At(progression)), gain = limit - Rounded(placingLimit.start);
    const int32_t placed = upgradeCardUI->GetPlacingNumber();
    SetText(placing, engine::Format("{0} / {1}", placed, limit));
    // An unchanged limit is visible from the first call, one that changes only once its count
    // starts, and one that ends at 0 not at all.
    SetShown(placementReveal, placingLimit.end > 0 && (placingLimit.start == placingLimit.end || progression > 0));
    SetShown(placingAddBack, gain != 0);
    SetText(placingAdd, (gain > 0 ? "+" : "") + std::to_string(gain));
}

void CardUpgrade::LerpXp(float progression) {
    const int32_t xp = request->card->entityData->GetXpGiven(request->card->Level() - 1);
    // Appears once, from halfway on; a hurried run that jumps straight to 1 shows it without the
    // sound.
    if (xp == 0 || progression < 0.5f || !xpAdd || xpAdd->IsActive()) return;
    SetText(xpAddText, "+" + std::to_string(xp));
    xpAdd->SetActive(true);
    if (progression < 1) SoundManager::Play(&SoundBank::XpCollect);
}

// The player sees the park again, where the card's entities now show what they have gained.
void CardUpgrade::OnClosed() {
    CardDatabase::SendCardUpgradeEvent(request->card);
    request->onClosed(*request->card);
}

}  // namespace Kelvane::Orvo
