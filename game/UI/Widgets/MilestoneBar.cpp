/*
 * Draws a row of milestones with their rewards, and a bar filled up to the player's progress.
 * MilestoneBar::Show rebuilds the items, passes each its row, sets the fill and starts a scroll to
 * the most useful one. Taps travel the other way: button, item, then the bar's listeners with the
 * row's index. ShowRow redraws one item without touching the fill or the scroll position.
 */
#include "game/UI/Widgets/MilestoneBar.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Player/Reward.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MilestoneItem, marker, bonusPictures, bonusAmounts, reached, notReached, freeButton, freePicture, freeAmount, freeLock, freeCheck,
        freeShine, paidButton, paidPicture, paidAmount, paidLock, paidCheck, paidShine)
REFLECT(MilestoneBar, milestones, fill, scroll)

std::string MilestoneReward::AmountOf(const Reward& reward) {
    // No money gives an empty text, which hides the amount's label in Show.
    if (reward.money.empty()) return "";
    constexpr uint64_t SHORTENED_FROM = 10'000;
    const uint64_t amount = reward.money.begin()->second;
    const Localization& texts = *Localization::Instance();
    // The first entry alone counts: 9,999 goes to the currency format, 10,000 already to the park
    // value format.
    return amount < SHORTENED_FROM ? texts.StringFormatGameCurrency(amount) : texts.StringFormatParkValue(static_cast<int64_t>(amount));
}

void MilestoneItem::OnCreated() {
    // onTapped is read at the tap, not here, so the bar can assign it after the item was created.
    if (freeButton) freeButton->OnClick().Add({this, [this] { onTapped(RewardTrack::Free); }});
    if (paidButton) paidButton->OnClick().Add({this, [this] { onTapped(RewardTrack::Paid); }});
}

void MilestoneItem::Show(const MilestoneRow& row) {
    SetText(marker, row.marker);
    // Runs over the slots, not the bonuses: spare slots are hidden, and bonuses beyond the last
    // slot are not shown. Both slot lists must be equally long.
    for (size_t i = 0; i < bonusPictures.size(); ++i) {
        const MilestoneRow::Bonus bonus = i < row.bonuses.size() ? row.bonuses[i] : MilestoneRow::Bonus();
        SetShown(bonusPictures[i], !bonus.picture.empty());
        if (!bonus.picture.empty()) bonusPictures[i]->SetPicture(engine::Assets::Load<engine::Picture>(bonus.picture));
        SetTextOrHide(bonusAmounts[i], bonus.amount);
    }
    SetShown(reached, row.isReached);
    SetShown(notReached, !row.isReached);
    using State = MilestoneReward::State;
    // The same rules for both tracks. State None hides the button and loads no picture; otherwise
    // at most one of lock, check and shine is on.
    const auto show = [](const MilestoneReward& reward, engine::Button* button, engine::Image* picture, engine::Label* amount,
                         engine::SceneObject* lock, engine::SceneObject* check, engine::SceneObject* shine) {
        SetShown(button, reward.state != State::None);
        if (picture && reward.state != State::None) picture->SetPicture(engine::Assets::Load<engine::Picture>(reward.picture));
        SetTextOrHide(amount, reward.amount);
        SetShown(lock, reward.state == State::Locked);
        SetShown(check, reward.state == State::Claimed);
        SetShown(shine, reward.state == State::Claimable);
    };
    show(row.free, freeButton, freePicture, freeAmount, freeLock, freeCheck, freeShine);
    show(row.paid, paidButton, paidPicture, paidAmount, paidLock, paidCheck, paidShine);
}

void MilestoneBar::Show(const std::vector<MilestoneRow>& rows, float progress) {
    if (!milestones) return;
    milestones->Clear();
    for (size_t i = 0; i < rows.size(); ++i) {
        MilestoneItem* const item = milestones->Add<MilestoneItem>();
        if (!item) return;
        item->Show(rows[i]);
        // The index is captured by value, and it matches the item's place because the list was
        // cleared first.
        item->onTapped = {this, [this, i](RewardTrack track) { onTapped(i, track); }};
    }
    // Below, an empty list would mean a division by zero and a step before the first row. The fill
    // stays as it was.
    if (rows.empty()) return;
    // With 5 rows, a progress of 2.5 fills half of the bar.
    if (fill) fill->SetFillAmount(std::clamp(progress / static_cast<float>(rows.size()), 0.0f, 1.0f));
    const auto canBeClaimed = [](const MilestoneRow& row) {
        return row.free.state == MilestoneReward::State::Claimable || row.paid.state == MilestoneReward::State::Claimable;
    };
    auto focus = std::ranges::find_if(rows, canBeClaimed);
    if (focus == rows.end()) focus = std::ranges::find(rows, false, &MilestoneRow::isReached);
    // When all rows are reached and nothing can be claimed, focus is the end, and the minimum
    // turns it into the last row.
    StartTask(ScrollTo(static_cast<size_t>(std::min(focus, rows.end() - 1) - rows.begin())));
}

// The item keeps its onTapped, so it need not be connected again. An index without an item is
// ignored.
void MilestoneBar::ShowRow(size_t index, const MilestoneRow& row) {
    const auto items = milestones ? milestones->Rows<MilestoneItem>() : std::vector<MilestoneItem*>();
    if (index < items.size()) items[index]->Show(row);
}

void MilestoneBar::SetColor(const engine::Color& color) {
    if (fill) fill->SetColor(color);
}

engine::Vector3 MilestoneBar::PlaceOf(size_t index, RewardTrack track) const {
    const auto items = milestones ? milestones->Rows<MilestoneItem>() : std::vector<MilestoneItem*>();
    const MilestoneItem* const item = index < items.size() ? items[index] : nullptr;
    const engine::Button* const button = !item ? nullptr : track == RewardTrack::Paid ? item->paidButton : item->freeButton;
    // Without such an item or button, the bar's own position serves instead.
    return (button ? button->Host() : Host()).Position();
}

// The list gets its length with the next layout.
engine::Task<> MilestoneBar::ScrollTo(size_t index) {
    co_await engine::NextFrame();
    const size_t count = milestones->Rows<MilestoneItem>().size();
    // Maps the first item to 0 and the last to 1: index 2 of 5 gives 0.5. A single item has
    // nowhere to scroll and would divide by zero.
    if (scroll && count > 1) scroll->SetHorizontalNormalizedPosition(static_cast<float>(index) / static_cast<float>(count - 1));
}

}  // namespace Kelvane::Orvo
