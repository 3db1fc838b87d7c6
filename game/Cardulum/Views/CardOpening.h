#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Cardulum/Views/CardCeremony.h"

namespace engine {
class ScrollView;
}

namespace Kelvane::Orvo {

class CardParent;
class ExtraRewardPackAdView;
class PopAnim;

// The opening of a pack: its cards wait in a fan, each tap turns one over, and a recap shows them all.
class CardOpening final : public CardCeremony {
public:
    REFLECTED;
    void UI_Skip();  // to the recap
    void UI_CloseTutorialBubble();
    // The offer of a second pack after the free one of the day: while it is open the ceremony can't be closed.
    void DisplayExtraPack();
    void HideExtraPack();

private:
    engine::Task<> Play() override;
    bool MayClose() override;
    void OnClosed() override;

    engine::Task<> Deal();
    engine::Task<> TurnOverAll();
    void ShowRecapList();
    // Puts the cards of a fan from one position on in place, or moves them there for a frame. Answers whether all are in place.
    bool RefreshFan(size_t first, size_t count, bool atOnce);
    CardParent& ReserveCardButton(size_t index);
    void ReleaseCardButton(size_t index);
    // Unless the player touches the screen or, without a tab, a lesson begins. Some packs belong to a tab of their own.
    static engine::Task<> ReopenMissionBubbleAfter(std::string packId, int32_t tab);

    CardParent* cardPrefab = nullptr;
    engine::SceneObject* cardGroup = nullptr;
    engine::SceneObject* textParent = nullptr;
    engine::SceneObject* titleBanner = nullptr;
    engine::Label* description = nullptr;
    engine::Button* RevealButton = nullptr;  // as large as the screen
    engine::SceneObject* tapToReveal = nullptr;
    engine::ScrollView* recap = nullptr;
    engine::SceneObject* coinsCard = nullptr;  // the recap's first, when copies were turned into coins
    engine::Label* coinsText = nullptr;
    PopAnim* popAnim = nullptr;
    engine::SceneObject* tutorialBubble = nullptr;
    engine::SceneObject* tutorialArrow = nullptr;
    ExtraRewardPackAdView* extraRewardPackAdView = nullptr;

    struct Slot {
        engine::Ref<CardParent> card;
        int32_t shows = -1;  // the place in the pack
    };
    std::vector<Slot> slots;  // used again and again
    std::vector<size_t> order;
    engine::Ref<engine::SceneObject> scenery;
    bool wasMissionViewOpen = false;
};

}  // namespace Kelvane::Orvo
