// What stands on the cards, also on those that no other test ever shows.
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "tests/game/Cardulum/Cards/CardPark.h"

namespace Kelvane::Orvo {
namespace {

using CardNamesTest = CardPark;

TEST_F(CardNamesTest, AreLegibleOnTheirCardsInEveryLanguage) {
    constexpr float READABLE = 14;
    const auto card = engine::Assets::Load<engine::Template>("UI/Parts/BuildMenuCardUI")->Instantiate(canvas.Get()).Get<BuildMenuCardUI>();
    ASSERT_TRUE(card);
    std::vector<const engine::Label*> labels;
    for (const auto* label : card->Host().GetAllBelow<engine::Label>(engine::Inactive::Include))
        for (const char* name : {"cardName", "coasterMarkerText", "subCardLabel", "findTheCard", "LvlXReq", "collection"})
            if (label->Host().Name() == name) labels.push_back(label);
    ASSERT_EQ(labels.size(), 6);
    for (int32_t i = 0; i < static_cast<int32_t>(Language::Count); ++i) {
        const auto language = static_cast<Language>(i);
        texts->ChangeLanguage(language);
        PassUntil([this] { return !texts->IsLoadingLanguage(); });
        for (const auto& shown : CardDatabase::Catalogue().allCardDatabase) {
            if (!CardDatabase::IsShowable(*shown)) continue;
            card->Initialize(shown);
            Frames(1);
            for (const engine::Label* const label : labels) {
                if (!label->Host().IsActiveInScene()) continue;
                const float size = label->FontSize() * std::min(1.0f, label->Rect()->GetRect().width / label->PreferredWidth());
                EXPECT_GE(size, READABLE) << label->GetText() << " in " << engine::NameOf(language);
            }
        }
    }
}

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
