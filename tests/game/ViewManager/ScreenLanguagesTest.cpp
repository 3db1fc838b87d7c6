// Screens in each of the game's languages. EachScreenTest looks at all of them.
#include <set>

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class ScreenLanguagesTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp({.draws = true, .secondsAFrame = 0.1});
        EventSystem::Create({});
        ModalPanelsManager::Create();
        const auto tables = std::make_shared<EmbeddedProvider>();
        // One provider object is passed for both tables, and the fixture keeps the result because
        // the test switches languages on it.
        texts = Localization::Create(tables, tables, nullptr, nullptr);
        texts->Initialize();
        Frames(2);
    }
    std::shared_ptr<Localization> texts;
};

// A button's caption comes from the tables, too. The pictures show whether the longest words have room.
TEST_F(ScreenLanguagesTest, FollowTheLanguage) {
    auto* const view = dynamic_cast<engine::Component*>(Views().AddView(View::ConfirmationView, {}));
    ASSERT_TRUE(view);
    // Language::Count bounds the loop and is not visited itself, so the languages have to be
    // numbered from 0 without gaps.
    for (int32_t i = 0; i < static_cast<int32_t>(Language::Count); ++i) {
        const auto language = static_cast<Language>(i);
        // The view stays open through the whole loop, so the change has to reach labels that
        // already exist; the pause gives them time.
        texts->ChangeLanguage(language);
        Pass(0.5);
        std::set<std::string> shown;
        // The set holds whole captions, so a key counts as found only if some label shows exactly
        // its text, wherever it lies.
        for (const auto* label : view->Host().GetAllBelow<engine::Label>()) shown.insert(label->GetText());
        for (const char* key : {"view__delete_account__title", "view__delete_account__keep"})
            EXPECT_TRUE(shown.contains(texts->GetLocalizedString(key))) << key << " in " << engine::NameOf(language);
        SavePicture("ConfirmationView_" + std::string(engine::NameOf(language)));
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
