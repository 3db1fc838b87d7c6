#pragma once
#include <vector>

#include "game/MiniGames/MiniGame.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class FortuneTellerCardObject;

// The fortune teller: finds pairs among cards that lie face down. Their pictures are the season's. Once all are found and there is time
// left, she deals anew.
class FortuneTeller final : public MiniGame {
public:
    REFLECTED;

protected:
    void OnBegun() override;

private:
    engine::Task<> Deal();  // as many pairs as there are pictures, at most
    void OnTapped(FortuneTellerCardObject& card);
    void ShowPoints(const engine::Vector3& place);
    engine::Task<> TakePair(engine::Ref<FortuneTellerCardObject> first, engine::Ref<FortuneTellerCardObject> second);
    engine::Task<> TurnBack(engine::Ref<FortuneTellerCardObject> first, engine::Ref<FortuneTellerCardObject> second);

    std::vector<FortuneTellerCardObject*> cards;      // an even number
    engine::SceneObject* cardDistribution = nullptr;  // the card on its way from her hand
    engine::Label* scoreFX = nullptr;                 // the points of a pair, above it

    std::vector<engine::Ref<FortuneTellerCardObject>> faceDown;  // those that can be turned
    engine::Ref<FortuneTellerCardObject> turned;                 // the first of a pair
    int32_t pairsLeft = 0;
};

}  // namespace Kelvane::Orvo
