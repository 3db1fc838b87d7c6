// What stands on the cards, also on those that no other test ever shows.
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/GameDatabase/WaterParkDataProvider.h"
#include "tests/game/Cardulum/Cards/CardPark.h"

namespace Kelvane::Orvo {
namespace {

// MakeCard builds one card view and measures its labels, then JudgeCards puts card after card into
// it in each language. MakeCard has to come first: with no rooms measured, JudgeCards would pass
// without looking at a label.
class CardNamesTest : public CardPark {
protected:
    void MakeCard() {
        card = engine::Assets::Load<engine::Template>("UI/Parts/BuildMenuCardUI")->Instantiate(canvas.Get()).Get<BuildMenuCardUI>();
        for (const auto* label : card->Host().GetAllBelow<engine::Label>(engine::Inactive::Include))
            for (const char* name : {"cardName", "coasterMarkerText", "subCardLabel", "findTheCard", "LvlXReq", "collection"})
                if (label->Host().Name() == name) rooms[label] = 0;
        // Hidden labels are shown together with all that lies between them and the card, so that
        // they get a layout. The widths are read only after two frames, and before any card can
        // hide labels again.
        for (const auto& [label, room] : rooms)
            for (engine::SceneObject* object = &label->Host(); object != &card->Host(); object = object->Parent()) object->SetActive(true);
        Frames(2);
        for (auto& [label, room] : rooms) room = label->Rect()->GetRect().width;
    }
    void JudgeCards() {
        constexpr float READABLE = 14, SMALL = 0.9f;
        std::set<std::shared_ptr<const BaseCardData>> parts;  // stand smaller beside their coaster
        for (const auto& coaster : CardDatabase::Catalogue().byoCoasterDatabase) {
            // The recipe is worked out here before its parts are read.
            coaster->ComputeRecipe();
            for (const auto& [part, count] : coaster->recipe) parts.insert(part);
        }
        ASSERT_FALSE(parts.empty());
        for (int32_t i = 0; i < static_cast<int32_t>(Language::Count); ++i) {
            const auto language = static_cast<Language>(i);
            texts->ChangeLanguage(language);
            // A language takes a while to load, and until then the labels could show the texts of
            // the one before.
            PassUntil([this] { return !texts->IsLoadingLanguage(); });
            for (const auto& shown : CardDatabase::Catalogue().allCardDatabase) {
                if (!CardDatabase::IsShowable(*shown)) continue;
                card->Initialize(shown);
                const float scale = parts.contains(shown) ? SMALL : 1;
                for (const auto& [label, room] : rooms) {
                    // Which labels show depends on the card and on whether it is owned; a hidden
                    // one has nothing to judge.
                    if (!label->Host().IsActiveInScene()) continue;
                    // A text too wide for its room shrinks to fit, a short one is not enlarged.
                    // Size 20 with a width of 125 in a room of 100 becomes 16, and 14.4 for a
                    // coaster's part, which still passes. With a width of 150 it is about 13.3 and
                    // fails.
                    const float size = scale * label->FontSize() * std::min(1.0f, room / label->PreferredWidth());
                    EXPECT_GE(size, READABLE) << label->GetText() << " in " << engine::NameOf(language);
                }
            }
        }
    }
    engine::Ref<BuildMenuCardUI> card;
    std::map<const engine::Label*, float> rooms;  // how wide each may be
};

// The cards are judged twice, first mostly unowned and then all owned, as the view shows other
// labels then. Cards already owned are skipped, because the inventory refuses a second entry for
// one card.
TEST_F(CardNamesTest, AreLegibleInEveryLanguage) {
    MakeCard();
    ASSERT_EQ(rooms.size(), 6);
    JudgeCards();
    const CardList<BaseCardData> all = CardDatabase::Catalogue().allCardDatabase;
    for (const auto& one : all)
        if (!one->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(one, 1, 1));
    JudgeCards();
}

// The status changes before the cards are read anew, and both disposals come first so that the
// main park's cards are gone. The check for one known card makes sure that there is something from
// the water park to judge.
TEST_F(CardNamesTest, AreLegibleInTheWaterPark) {
    MakeCard();
    system->SetCurrentGameStatus(GameStatusEnum::WaterPark);
    CardDatabase::Dispose();
    CardDatabase::Instance()->NonStaticDispose();
    WaterParkDataProvider waterPark;
    CardDatabase::Instance()->Initialize(waterPark, waterPark);
    ASSERT_TRUE(CardDatabase::GetCardByIdentificationName("LogFlume_BYO"));
    JudgeCards();
}

// The card has both a level and a day. The mode picks the one to show: the level in the main park,
// the day in a scenario.
TEST_F(CardNamesTest, TellFromWhenOnThePlayerGetsThem) {
    BaseCardData card;
    card.levelUnlock = 12;
    card.dayUnlock = 3;
    EXPECT_EQ(BaseCardUI::GetUnlockText(card), "Level 12");
    system->SetCurrentGameStatus(GameStatusEnum::Scenario);
    EXPECT_EQ(BaseCardUI::GetUnlockText(card), "Day 3");
}

}  // namespace
}  // namespace Kelvane::Orvo
