#include "game/Player/TaskRewardPanel.h"

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/L10N/Localization.h"
#include "game/Player/TaskReward.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::TaskRewardPanel, coins, tickets, xp, packs, fame, skins, coinsText, ticketsText, xpText, packsText, fameText,
        skinsText, plainCoinsText, plainTicketsText, plainXpText, plainPacksText, packPicture)

namespace Kelvane::Orvo {

void TaskRewardPanel::Show(const TaskReward& reward) { Show(reward, reward); }

void TaskRewardPanel::Show(const TaskReward& reward, const TaskReward& plain) {
    const auto write = [](int64_t amount) {
        return Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max<int64_t>(0, amount)));
    };
    const auto show = [&](engine::SceneObject* part, engine::Label* text, int64_t amount, engine::Label* plainText, int64_t plainAmount) {
        SetShown(part, amount > 0);
        SetText(text, write(amount));
        SetShown(plainText, plainAmount != amount);
        SetText(plainText, write(plainAmount));
    };
    const auto countPacks = [](const TaskReward& of) { return of.HasCards() ? of.packs : 0; };
    show(coins, coinsText, reward.coins, plainCoinsText, plain.coins);
    show(tickets, ticketsText, reward.tickets, plainTicketsText, plain.tickets);
    show(xp, xpText, reward.xp, plainXpText, plain.xp);
    show(packs, packsText, countPacks(reward), plainPacksText, countPacks(plain));
    show(fame, fameText, reward.fame, nullptr, 0);
    show(skins, skinsText, std::ssize(reward.skins), nullptr, 0);
    const auto pack = reward.HasCards() ? CardPack::GetCardPackOfPackId(reward.cardPackId) : nullptr;
    const auto picture = pack && packPicture ? engine::Assets::Load<engine::Picture>(pack->packIcon) : nullptr;
    if (picture) packPicture->SetPicture(picture);
}

}  // namespace Kelvane::Orvo
