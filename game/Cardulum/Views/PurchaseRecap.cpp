#include "game/Cardulum/Views/PurchaseRecap.h"

#include <vector>

#include "engine/core/Clock.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Packs/CardCeremonyTypes.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/L10N/Localization.h"
#include "game/Player/LevelUnlockedItem.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(PurchaseRecap, tokenPrefab)
REFLECT_BASE(PurchaseRecap, CardCeremony)

namespace {

constexpr float TIME_BETWEEN_TOKENS = 0.35f;
constexpr double WAIT_TIME_BEFORE_INPUTS_ARE_ENABLED = 1.5;  // a finger that was busy elsewhere closes nothing

const char* TitleOf(RecapKind kind) {
    if (kind == RecapKind::Gift) return "gift_recap_title";
    return kind == RecapKind::Reward ? "view__coaster_challenge__reward_claimed" : "shop_purchase_recap_title";
}

struct Token {
    std::shared_ptr<engine::Picture> picture;
    std::string text;
};
std::vector<Token> TokensOf(const RecapCeremonyParameters& got) {
    std::vector<Token> tokens;
    const auto add = [&](const char* picture, std::string text) {
        tokens.push_back({engine::Assets::Load<engine::Picture>(std::string("UI/Pictures/") + picture), std::move(text)});
    };
    const auto addMoney = [&](CurrencyTypeEnum currency, auto amount) {
        const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currency);
        if (amount > 0 && image)
            tokens.push_back(
                {image->CurrencySprite(), "+" + Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(amount))});
    };
    if (got.cardPack) add("CardPack", "×" + std::to_string(got.cardPack->totalCards));
    if (!got.seasonPass.empty()) add("FlagToken", Localized("shop_pack__SeasonPass"));
    addMoney(CurrencyTypeEnum::Coin, got.coins);
    addMoney(CurrencyTypeEnum::Ticket, got.tickets);
    if (got.xp > 0) add("LevelStar", "+" + std::to_string(got.xp));
    addMoney(CurrencyTypeEnum::Heart, got.hearts);
    addMoney(CurrencyTypeEnum::Fame, got.fame);
    addMoney(CurrencyTypeEnum::CorpCoin, got.corpCoins);
    addMoney(CurrencyTypeEnum::QuintoraTokens, got.quintoraTokens);
    addMoney(CurrencyTypeEnum::StampCommon, got.stampCommon);
    addMoney(CurrencyTypeEnum::StampEpic, got.stampEpic);
    addMoney(CurrencyTypeEnum::StampRare, got.stampRare);
    return tokens;
}

}  // namespace

engine::Task<> PurchaseRecap::Play() {
    const double start = engine::Clock::Time();
    SetShown(okButton, false);
    SetShown(tokenPrefab, false);
    SetText(title, Localized(TitleOf(request->recapKind)));
    SoundManager::Play(&SoundBank::CardUpgrade);
    const std::vector<Token> tokens = TokensOf(request->received);
    for (const Token& token : tokens) {
        auto pause = Pause(TIME_BETWEEN_TOKENS);
        co_await pause;
        engine::SceneObject& copy = engine::SceneObject::Copy(tokenPrefab->Host(), tokenPrefab->Host().Parent());
        copy.Get<LevelUnlockedItem>()->Show(token.picture, token.text);
        copy.SetActive(true);
        SoundManager::Play(&SoundBank::StatsPopIn);
    }
    co_await engine::Until([start] { return engine::Clock::Time() >= start + WAIT_TIME_BEFORE_INPUTS_ARE_ENABLED; });
    SetShown(okButton, true);
    auto tap = WaitForClickCallback();
    co_await tap;
}

}  // namespace Kelvane::Orvo
