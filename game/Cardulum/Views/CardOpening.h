#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "game/Cardulum/Views/CardCeremony.h"

namespace engine {
class ScrollView;
}

namespace Kelvane::Orvo {

class CardParent;
struct Card;

// The opening of a pack: a pouch drops in and is torn open, its cards wait in a fan, each tap turns one over, and a recap shows them all.
class CardOpening final : public CardCeremony {
public:
    REFLECTED;
    void UI_Skip();  // to the recap

private:
    engine::Task<> Play() override;
    bool MayClose() override;
    void OnClosed() override;

    void ShowTitle();
    void ShowHint(const char* key);
    engine::Task<> MakeCards();
    engine::Task<> OpenPouch();
    engine::Task<> Deal();
    engine::Task<> TurnOverAll();
    // Those before this place lie open on the left, those behind it wait on the right. Cards far away are not shown.
    void RefreshFan(size_t current);
    engine::Task<> ShowRecapList();
    const Card& CardAt(size_t place) const;  // in the order of turning over
    // The free pack of the day may bring another one, for a video.
    bool HasExtraPack() const;
    void UI_WatchAd();
    // As it was left, once all cards are shown, unless the player touches the screen or something else comes.
    static engine::Task<> ReopenMissionBubbleAfter(int32_t tab);

    CardParent* cardPrefab = nullptr;
    engine::SceneObject* cardGroup = nullptr;
    engine::SceneObject* textParent = nullptr;
    engine::SceneObject* titleBanner = nullptr;
    engine::Label* description = nullptr;
    engine::Button* RevealButton = nullptr;  // as large as the screen
    engine::Label* tapToReveal = nullptr;
    engine::SceneObject* sceneryParent = nullptr;  // the pouch lies here, its light behind the cards
    engine::SceneObject* lightParent = nullptr;
    engine::ScrollView* recap = nullptr;
    engine::SceneObject* coinsCard = nullptr;  // the recap's first, when copies were turned into coins
    engine::Label* coinsText = nullptr;

    engine::SceneObject* extraPack = nullptr;  // the offer
    engine::Button* watchAdButton = nullptr;
    engine::Button* skipAdButton = nullptr;

    std::vector<engine::Ref<CardParent>> fan;  // in the order of turning over
    std::vector<size_t> order;                 // places in the pack
    engine::TaskHandle turning;
    std::optional<int32_t> missionViewTabBeforeCeremony;  // none: it was closed
    bool wasExtraPackOffered = false;
};

}  // namespace Kelvane::Orvo
