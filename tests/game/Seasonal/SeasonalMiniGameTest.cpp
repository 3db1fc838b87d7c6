// The search for the season's entertainers, by touches.
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/Gfx/LightSystem.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/FindEntertainerMiniGameEventUI.h"
#include "game/Seasonal/SeasonalEntertainer.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalMiniGameManager.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

using State = SeasonalMiniGameManager::State;

// Plays the search as a player does: the camera goes to a hidden entertainer, a touch on the
// screen finds it, and the button and the season's screen are read for the outcome.
class SeasonalMiniGameTest : public HUDTest {
protected:
    static SeasonalMiniGameManager& Search() { return *SeasonalMiniGameManager::Instance(); }
    static std::vector<SeasonalEntertainer*> Hidden() { return engine::SceneWorld::Get().FindAll<SeasonalEntertainer>(); }
    void OpenInSummer() {
        OpenBusyPark();
        BeginSummer();
    }
    // Sets the level and the season by hand, and so is called again after each reopening. Level 12
    // is what the coins for a find are reckoned with.
    void BeginSummer() {
        Account::Instance()->playerLevel = 12;
        SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Summer);
        Pass(1);
    }
    void OpenSeason(const std::string& picture) {
        SeasonalEventInfoView::Show();
        Pass(2);
        ASSERT_TRUE(IsOpen(View::SeasonalEventView));
        Picture(picture);
    }
    // Needs the season's screen to be open, as the view is used unchecked.
    static engine::SceneObject& Panel() {
        return ViewManager::Instance()
            .GetActiveView<BaseView>(View::SeasonalEventView)
            ->Host()
            .GetBelow<FindEntertainerMiniGameEventUI>()
            ->Host();
    }
    // The camera is sent to the place on the ground, without the height, and gets time to arrive.
    // Touch needs this first, since it expects its target in the picture.
    void Visit(const engine::Component& somebody) {
        const engine::Vector3 place = somebody.Host().Position();
        CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
        Pass(2);
    }
    static int32_t CountOnSeasonButton() {
        const auto* const count = FindElement(View::MainHUDView, "seasonInfoShortcutButton")->GetBelow<BadgeCounter>();
        const auto* const text = count ? count->Host().GetBelow<engine::RichText>() : nullptr;  // hidden: nothing waits
        return text ? std::stoi(text->GetText()) : 0;
    }
    // Aims five units above the entertainer's position, at the body and not at the ground, and
    // turns that point into one on the screen for the tap.
    void Touch(const SeasonalEntertainer& entertainer) {
        engine::Vector3 place{0, 0, 0};
        EXPECT_TRUE(CameraUtils::Is2DObjectOnCamera(entertainer.Host().Position() + engine::UP * 5.f, {}, place));
        Host().Tap({place.x, place.y});
        PlayScript();
    }
};

TEST_F(SeasonalMiniGameTest, AllCanBeFoundByDayAndNightForAPackThatComesOnce) {
    OpenInSummer();
    ASSERT_EQ(Search().GetState(), State::Searching);
    const int32_t target = Search().GetTarget();
    EXPECT_EQ(target, 10);
    for (int32_t found = 0; found < target; ++found) {
        ASSERT_FALSE(Hidden().empty());
        // From the fourth search on it is night, so that the rest are looked for and touched in
        // the dark.
        if (found == 3) {
            Park::Instance()->GetLightSystem().SetDayNightCycleMode(true);
            Park::Instance()->GetLightSystem().SetDayState(DayNightState::Night);
            Pass(MakesPictures() ? 30 : 1);
        }
        // Asked for anew in each round, since finding one and reopening the park both change who
        // is there. It isn't used after the touch.
        const SeasonalEntertainer& next = *Hidden().front();
        EXPECT_TRUE(Tile(*World::Instance()->TryGetBlockIndexFromPosition(next.Host().Position())).CanPlaceEntity());
        Visit(next);
        Picture("Entertainers" + std::to_string(found));
        const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
        const int32_t waiting = CountOnSeasonButton();
        Touch(next);
        EXPECT_EQ(Search().GetScore(), found + 1);
        // The comparison adds 1 for the last one and 0 for the others, so the number on the button
        // must not move before the tenth is found.
        EXPECT_EQ(CountOnSeasonButton(), waiting + (found + 1 == target)) << "the pack for the last one";
        // For level 12 this is 10 * 144 - 20 * 12 = 1440 - 240 = 1200. At least that much, as a
        // busy park may earn something meanwhile.
        EXPECT_GE(Wallet::Instance()->GetSoftCurrency(), coins + 1200) << "10 L² - 20 L, for level 12";
        EXPECT_FALSE(IsOpen(View::InfoPanel)) << "of what stands behind";
        if (found == 1) Picture("Entertainers_Found");
        if (found == 4) {
            OpenSeason("Entertainers_Season");
            LeaveScreen();
            Pass(1);
        }
        // Six are found by now. The reopened park has to go on from there, and the loop then finds
        // the remaining four.
        if (found == 5) {
            Reopen();
            BeginSummer();
            EXPECT_EQ(Search().GetScore(), 6) << "the search goes on";
            EXPECT_EQ(Search().GetTarget(), target);
        }
    }
    EXPECT_EQ(Search().GetState(), State::Found);
    EXPECT_TRUE(Hidden().empty()) << "the others go home";
    EXPECT_TRUE(SeasonalMiniGameManager::IsRewardWaiting());
    OpenSeason("Entertainers_AllFound");
    TapObject(*Panel().Child("claimButton"));
    EXPECT_EQ(Search().GetState(), State::Claimed);
    Pass(2);
    Picture("Entertainers_Pack");
    EXPECT_TRUE(IsOpen(View::CeremonyView)) << "over the screen";
    // The claim has to outlast a restart: the reward must not wait again, although the same season
    // is set anew.
    Reopen();
    BeginSummer();
    OpenSeason("Entertainers_Claimed");
    TapObject(*Panel().Child("about"));
    Picture("Entertainers_Tooltip");
    LeaveScreen();
    EXPECT_FALSE(SeasonalMiniGameManager::IsRewardWaiting());
    // After 21 hours a new search has to be on, with a score of zero and new entertainers in
    // hiding.
    Host().Sleep(21 * 3600);
    Pass(5);
    EXPECT_EQ(Search().GetState(), State::Searching);
    EXPECT_EQ(Search().GetScore(), 0);
    EXPECT_FALSE(Hidden().empty());
}

TEST_F(SeasonalMiniGameTest, GuestsTellWhoHides) {
    OpenInSummer();
    Visit(*engine::SceneWorld::Get().FindAll<GuestPeepComponent>().front());
    std::string told;
    // The text is drawn anew each time, so many rounds are needed for one certain word to turn up
    // among them.
    for (int i = 0; i < 40; ++i) {  // each text comes up
        GuestPeepComponent* const guest = engine::SceneWorld::Get().FindAll<GuestPeepComponent>().front();
        // Set before the thought is made, so that being on a ride can't keep the guest from having
        // it.
        guest->GetGuestActor().usingRide = false;
        PeepsThoughtsDisplayManager::Instance()->CreateThoughtBubble(*guest, {ThoughtType::EntertainerMiniGame});
        auto* const bubble = engine::SceneWorld::Get().FindAll<PeepThoughtBubbleComponent>().front();
        // The first touch turns the icon into the text, which is read before the second touch
        // sends the bubble away. The frame after it lets the bubble go before the next round takes
        // the first one it finds.
        bubble->OnIconTapped();
        told += bubble->Host().GetBelow<engine::Label>()->GetText() + "\n";
        if (i == 0) Picture("Entertainers_Thought");
        bubble->OnTextTapped();
        Frames(1);
    }
    EXPECT_NE(told.find("pineapples"), std::string::npos) << told;
    // A brace left in a text would be a placeholder that nobody filled in.
    EXPECT_EQ(told.find('{'), std::string::npos) << told;
}

TEST_F(SeasonalMiniGameTest, TheyMakeRoomForWhatIsBuilt) {
    OpenInSummer();
    // Builds on the very tile of an entertainer. The number has to stay the same, so that one
    // moves away instead of vanishing, and each must then stand where something could be built.
    const Point place = *World::Instance()->TryGetBlockIndexFromPosition(Hidden().front()->Host().Position());
    const size_t count = Hidden().size();
    ParkBuilder::Place("Flat_MerryGoRound", place);
    Pass(1);
    EXPECT_EQ(Hidden().size(), count);
    for (const SeasonalEntertainer* const entertainer : Hidden())
        EXPECT_TRUE(World::Instance()->GetBlockAtPosition(entertainer->Host().Position())->CanPlaceEntity());
}

}  // namespace
}  // namespace Kelvane::Orvo
