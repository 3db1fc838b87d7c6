/*
 * Fills one panel with the amounts of a reward, and with the undoubled ones beside them where they
 * differ. Both Show methods end in the same code: a local helper handles one kind at a time, and
 * the pictures of the first pack and first skin come last.
 */
#include "game/Player/TaskRewardPanel.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/L10N/Localization.h"
#include "game/Player/Reward.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::TaskRewardPanel, coins, tickets, xp, packs, fame, skins, coinsText, ticketsText, xpText, packsText, fameText,
        skinsText, plainCoinsText, plainTicketsText, plainXpText, plainPacksText, packPicture, skinPicture)

namespace Kelvane::Orvo {

// Comparing the reward with itself makes every plain amount equal, so no plain label appears.
void TaskRewardPanel::Show(const Reward& reward) { Show(reward, reward); }

void TaskRewardPanel::Show(const Reward& reward, const Reward& plain) {
    const auto show = [](engine::SceneObject* part, engine::Label* label, uint64_t amount, engine::Label* plainLabel,
                         uint64_t plainAmount) {
        const auto write = [](uint64_t number) { return Localization::Instance()->StringFormatGameCurrency(number); };
        SetShown(part, amount > 0);
        SetText(label, write(amount));
        // Equal amounts give an empty text, which hides the label. With 200 coins doubled from 100
        // the panel shows 200 and the plain 100; with 100 and 100 only the first number stays.
        SetTextOrHide(plainLabel, plainAmount == amount ? "" : write(plainAmount));
    };
    const auto showMoney = [&](engine::SceneObject* part, engine::Label* label, CurrencyTypeEnum currency, engine::Label* plainLabel) {
        show(part, label, reward.AmountOf(currency), plainLabel, plain.AmountOf(currency));
    };
    showMoney(coins, coinsText, CurrencyTypeEnum::Coin, plainCoinsText);
    showMoney(tickets, ticketsText, CurrencyTypeEnum::Ticket, plainTicketsText);
    // Fame and skins have no label for a plain amount.
    showMoney(fame, fameText, CurrencyTypeEnum::Fame, nullptr);
    show(xp, xpText, static_cast<uint64_t>(reward.xp), plainXpText, static_cast<uint64_t>(plain.xp));
    // Packs count by entries, so the same pack twice shows 2.
    show(packs, packsText, reward.cardPacks.size(), plainPacksText, plain.cardPacks.size());
    show(skins, skinsText, reward.skins.size(), nullptr, 0);
    // Only the first pack gives the icon. If its id is unknown or its picture doesn't load, the
    // image keeps what it had.
    const auto pack = reward.cardPacks.empty() ? nullptr : CardPack::GetCardPackOfPackId(reward.cardPacks.front());
    if (pack && packPicture)
        if (const auto picture = engine::Assets::Load<engine::Picture>(pack->packIcon)) packPicture->SetPicture(picture);
    if (!reward.skins.empty() && skinPicture)  // by its name: on the map there are no cards
        if (const auto picture = engine::Assets::Load<engine::Picture>(BaseCardData::PORTRAITS_PATH + reward.skins.front()))
            skinPicture->SetPicture(picture);
}

}  // namespace Kelvane::Orvo
