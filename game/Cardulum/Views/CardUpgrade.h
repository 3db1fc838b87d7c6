#pragma once
#include <vector>

#include "engine/core/Callback.h"
#include "game/Cardulum/Views/CardCeremony.h"

namespace engine {
class Animator;
class Image;
}  // namespace engine

namespace Kelvane::Orvo {

class BigCardUI;
class CardStatsUI;
class ProgressBar;
class StatItem;

// Replays the upgrade of a card: its copies run down, the level, each stat and the placing limit rise.
class CardUpgrade final : public CardCeremony {
public:
    REFLECTED;

private:
    // What a number runs through.
    struct Range {
        float start = 0, end = 0;
        float At(float progress) const;
    };
    engine::Task<> Play() override;
    void OnClosed() override;
    void InitStartAndEndValues();
    // Each step runs from 0 to 1; a tap ends all that are left at once.
    engine::Task<> Run(float seconds, engine::Callback<float> step);
    void LerpAmount(float progression);
    void LerpLevel(float progression);
    void LerpStat(StatItem& row, Range values, float progression);
    void LerpPlacing(float progression);
    void LerpXp(float progression);

    BigCardUI* upgradeCardUI = nullptr;
    CardStatsUI* cardStatsUI = nullptr;
    engine::Animator* cardAnimator = nullptr;
    engine::Label* levelText = nullptr;
    engine::Label* placing = nullptr;
    engine::Label* placingAdd = nullptr;
    engine::Image* placingAddBack = nullptr;
    ProgressBar* bar = nullptr;
    engine::SceneObject* xpAdd = nullptr;
    engine::Label* xpAddText = nullptr;
    engine::SceneObject* levelReveal = nullptr;
    engine::SceneObject* placementReveal = nullptr;

    Range amount, neededAmount, level, placingLimit;
    std::vector<Range> stats;  // of the rows, in their order
};

}  // namespace Kelvane::Orvo
