/*
 * Plays the ceremony that lists received goods one by one. Play turns the request into tokens
 * through TokensOf, shows a filled copy of the prefab for each, and then waits for a tap. The
 * button stays hidden until the last token is out and the minimum time has passed.
 */
#include "game/Cardulum/Views/PurchaseRecap.h"

#include <functional>
#include <numeric>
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

// An origin other than Gift or Reward gets the shop's title, so a newly added origin reads as a
// purchase until it has a case here.
const char* TitleOf(RewardOrigin origin) {
    if (origin == RewardOrigin::Gift) return "gift_recap_title";
    return origin == RewardOrigin::Reward ? "view__coaster_challenge__reward_claimed" : "shop_purchase_recap_title";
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
    // The packs are summed into a single token: packs of 5 and 10 cards give one that says 15. A
    // sum of 1 takes the singular text, and 0 adds nothing.
    const int32_t cards =
        std::transform_reduce(got.packs.begin(), got.packs.end(), 0, std::plus(), [](const auto& pack) { return pack->totalCards; });
    if (cards > 0)
        add("CardPack", Localization::Instance()->GetFormatted(cards == 1 ? "shop_button__confirm_purchase__card_pack__main_singular"
                                                                          : "shop_button__confirm_purchase__card_pack__main",
                                                               cards));
    if (const auto pass = CardPack::GetCardPackOfPackId(got.seasonPass))
        tokens.push_back({engine::Assets::Load<engine::Picture>(pass->packIcon), Localized(pass->locId)});
    if (got.xp > 0) add("LevelStar", "+" + std::to_string(got.xp));
    // A currency without image data is left out of the recap; the list itself doesn't touch what
    // was credited.
    for (const auto& [currency, amount] : got.money)
        if (const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currency))
            tokens.push_back({image->CurrencySprite(), "+" + Localization::Instance()->StringFormatGameCurrency(amount)});
    return tokens;
}

}  // namespace

engine::Task<> PurchaseRecap::Play() {
    const double start = engine::Clock::Time();
    SetShown(okButton, false);
    SetShown(tokenPrefab, false);
    SetText(title, Localized(TitleOf(request->origin)));
    SoundManager::Play(&SoundBank::CardUpgrade);
    const std::vector<Token> tokens = TokensOf(request->received);
    for (const Token& token : tokens) {
        auto pause = Pause(TIME_BETWEEN_TOKENS);
        co_await pause;
        // The copy goes under the prefab's own parent and is filled before it is activated, so its
        // unfilled state is not seen.
        engine::SceneObject& copy = engine::SceneObject::Copy(tokenPrefab->Host(), tokenPrefab->Host().Parent());
        copy.Get<LevelUnlockedItem>()->Show(token.picture, token.text);
        copy.SetActive(true);
        SoundManager::Play(&SoundBank::StatsPopIn);
    }
    // Counted from the start of Play, not from the last token. Two tokens take about 0.7 seconds,
    // which leaves 0.8 to wait; five take about 1.75, so the button comes at once.
    co_await engine::Until([start] { return engine::Clock::Time() >= start + WAIT_TIME_BEFORE_INPUTS_ARE_ENABLED; });
    SetShown(okButton, true);
    auto tap = WaitForClickCallback();
    co_await tap;
}

}  // namespace Kelvane::Orvo
