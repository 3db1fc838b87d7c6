/*
 * Checks how rewards announced by events turn into cards the player owns. SetUp lays out small
 * tables in which a pack's content is known beforehand, and the tests dispatch reward events and
 * count cards or listen for the tutorial that follows.
 */
#include "game/Core/Start/SystemManager.h"

#include "game/Core/Events/GameEvents.h"
#include "game/Engagement/EngagementRewardSystem.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/Cardulum/Cards/CardGame.h"

namespace Kelvane::Orvo {
namespace {

class SystemManagerTest : public CardGame {
protected:
    // The tables have to be filled before the park opens, and the packs are loaded from them after
    // that.
    void SetUp() override {
        CardGame::SetUp();
        tables["ParkEntityRides"] = R"({"identificationName":"Slide","isIn":true,"weight":1,"cardRarity":1,"cardType":5})";
        // Four colors, one more than the color pack gives, so a second pack would still find
        // something to add.
        tables["ParkEntityColor"] = R"({"identificationName":"Red","isIn":true,"weight":1,"cardType":4},
            {"identificationName":"Blue","isIn":true,"weight":1,"cardType":4},{"identificationName":"Green","isIn":true,"weight":1,"cardType":4},
            {"identificationName":"Pink","isIn":true,"weight":1,"cardType":4})";
        // The slide is forced and the total is 1, so opening this pack leaves nothing to chance.
        tables["CardPackData"] = R"({"identificationName":"Pack_3_Colors"},
            {"identificationName":"Pack_Slide","forcedCardId":["Slide"],"multiplierCommon":1,"total":1})";
        OpenPark();
        CardPack::LoadCardPackDatabase(tables);
    }
    // The owned card is looked at after the check only; a slide the player doesn't have counts as
    // 0.
    static int32_t Slides() { return Card("Slide")->IsCardOwned() ? Card("Slide")->ownedCard->amount : 0; }
};

TEST_F(SystemManagerTest, TheTutorialGivesOnlyWhatThePlayerLacks) {
    // The second round repeats both rewards and must change nothing: still 3 colors and 1 slide.
    for (int i = 0; i < 2; ++i) {
        EventSystem::Dispatch<TutorialRewardEvent::ColorPack>();
        EXPECT_EQ(CardInventory::Instance()->GetNumberOfColorCardsOwned(), 3);
        // The pack found by its id is shared, so the colors chosen for this player mustn't be left
        // in it.
        EXPECT_EQ(CardPack::GetCardPackOfPackId("Pack_3_Colors")->GetCardsCount(), 0) << "the pack of everybody has changed";
        EventSystem::Dispatch<TutorialRewardEvent::CardPack>("Pack_Slide");
        EXPECT_EQ(Slides(), 1);
    }
    ExpectError("Could not find card pack with id: \"Nothing\".");
    EventSystem::Dispatch<TutorialRewardEvent::CardPack>("Nothing");
}

TEST_F(SystemManagerTest, TheLastTutorialWaitsForItsLevelAndACard) {
    // An event without a text adds a question mark, so even that would be noticed where nothing
    // should be heard.
    struct Tutorials final : engine::Object, IEventObserver {
        std::string heard;
        void HandleEvent(const Event&, const engine::Data& data) override { heard += data.Or(std::string("?")); }
    };
    const auto tutorials = engine::Make<Tutorials>();
    EventSystem::Register<TutorialEvent>(tutorials.get());
    // Level 101 without a card isn't enough, and neither is a card at level 100. With both, one
    // event names the tutorial.
    Account::Instance()->playerLevel = 101;
    EventSystem::Dispatch<TutorialRewardEvent::MaxCardUpgrade>();
    Own("Slide", 1);
    Account::Instance()->playerLevel = 100;
    EventSystem::Dispatch<TutorialRewardEvent::MaxCardUpgrade>();
    EXPECT_EQ(tutorials->heard, "");
    Account::Instance()->playerLevel = 101;
    EventSystem::Dispatch<TutorialRewardEvent::MaxCardUpgrade>();
    EXPECT_EQ(tutorials->heard, "UpgradePastMax");
}

TEST_F(SystemManagerTest, TheEngagementServiceGivesCardPacks) {
    const auto rewards = EngagementRewardSystem::Create(ModalPanelsManager::Instance());
    rewards->AddRewardRequest({2, "Pack_Slide", RewardEnum::CardPack, ""});
    // The request is handed out with the return to the normal state. Two packs of one slide each
    // make 2.
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    EXPECT_EQ(Slides(), 2);
}

}  // namespace
}  // namespace Kelvane::Orvo
