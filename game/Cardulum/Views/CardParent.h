#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Animator;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class OpeningCardUI;
enum class CardRarityEnum : int32_t;
struct Card;

// A card of a pack as ceremonies show it: face down, turned over with the effects of its rarity, its copies counted up, and those that the
// player has no use for turned into coins.
class CardParent final : public engine::Component {
public:
    REFLECTED;
    void Initialize(const Card& card, engine::Callback<> onTapped);  // face down, with the copies that the player had before
    void ShowCardsLeft(int32_t count);                               // in the pack, on its back
    // Turns it over: the rarer it is, the longer it keeps the player waiting, and the more it is celebrated. Ends when its face is seen; it
    // counts its copies after that. `states` is what the names of its animator's states begin with.
    engine::Task<> TurnOver(Card card, std::string states);
    bool IsCounting() const { return counting.IsRunning(); }
    static float GetForce(CardRarityEnum rarity);  // how much the stage shakes as it turns over, in units
    void ShowInRecap(const Card& card);            // all of it at once
    void DisableAllElements();                     // its effects

private:
    engine::Task<> Count(Card card);
    void ShowCounts(const Card& card);
    void ShowConvertedCoinsFlag(const Card& card);

    OpeningCardUI* openingCardUI = nullptr;
    engine::Animator* animator = nullptr;
    engine::SceneObject* face = nullptr;
    engine::SceneObject* backSide = nullptr;
    engine::Label* packCounter = nullptr;
    engine::Label* packCounterLabel = nullptr;
    engine::Image* cardCounterParent = nullptr;  // the copies kept
    engine::Label* cardCounter = nullptr;
    engine::Label* cardCounterLabel = nullptr;
    engine::Image* convertedCoinsParent = nullptr;
    engine::Label* convertedCoins = nullptr;
    engine::SceneObject* cardBadge = nullptr;
    engine::SceneObject* cardMask = nullptr;

    // ---- Effects. Those of a rarity are shown while it is turned over.
    engine::SceneObject* cardHighlight = nullptr;
    engine::SceneObject* commonEffects = nullptr;
    engine::SceneObject* rareEffects = nullptr;
    engine::SceneObject* epicEffects = nullptr;
    engine::SceneObject* specialEffects = nullptr;
    engine::SceneObject* legendaryEffects = nullptr;
    engine::Image* omen = nullptr;  // around the back of a great card

    engine::TaskHandle counting;
};

}  // namespace Kelvane::Orvo
