#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class ColoursTest : public EditorTest {
protected:
    static constexpr int32_t HUD = View::ColorVariationSelectionHUDView;
    static constexpr const char* RIDE = "Flat_MerryGoRound";
    void TapCard(const std::string& card) {
        for (const BuildMenuCardUI* const shown :
             ViewManager::Instance().GetActiveView<BaseView>(HUD)->Host().GetAllBelow<BuildMenuCardUI>())
            if (shown->Entity() && shown->Entity()->identificationName == card) {
                Host().Tap(shown->Rect()->WorldRect().Center());
                return PlayScript();
            }
        FAIL() << "there is no " << card;
    }
};

TEST_F(ColoursTest, ARideIsPainted) {
    Open();
    LookAt({32, 20});
    for (const auto& color : CardDatabase::Catalogue().colorDatabase)
        if (!color->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(color, 0, 1));
    BuildAt(RIDE, {30, 18});
    const std::shared_ptr<ParkEntity> ride = EntityOf(RIDE);
    const std::string main = CardDatabase::Catalogue().colorDatabase[0]->identificationName;
    const std::string second = CardDatabase::Catalogue().colorDatabase[3]->identificationName;
    ColorSelectionHUDView::Open(*ride);
    Pass(2);
    ASSERT_TRUE(ViewManager::Instance().IsActiveView(HUD));
    Picture("Colours");
    TapCard(main);
    EXPECT_EQ(ride->colors.mainColorCardId, main);
    const engine::SceneObject& first = *FindElement(HUD, "categoryButtons");
    Host().Tap(first.Parent()->Children()[1]->Rect()->WorldRect().Center());
    PlayScript();
    TapCard(second);
    EXPECT_EQ(ride->colors.mainColorCardId, main);
    EXPECT_EQ(ride->colors.secondaryColorCardId, second);
    Picture("ColoursChosen");
    TapElement(HUD, "doneButton");
    EXPECT_FALSE(ViewManager::Instance().IsActiveView(HUD));
    Pass(3);
    Reopen();
    LookAt({32, 20});
    EXPECT_EQ(EntityOf(RIDE)->colors.mainColorCardId, main);
    EXPECT_EQ(EntityOf(RIDE)->colors.secondaryColorCardId, second);
    Picture("ColoursKept");
}

}  // namespace
}  // namespace Kelvane::Orvo
