/*
 * Opens the list of languages on a canvas and taps its entries, then compares the mark in the list
 * with the language that Localization holds. SetUp creates the texts before the list, so that the
 * entries find a current language when they appear.
 */
#include "game/L10N/SelectLanguageButton.h"

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Loading/OverlayLoadingView.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

// The same few texts in each language.
class Texts : public IGameDataProvider {
public:
    // The key is ignored, so no language can fail for want of a table.
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view) override {
        if (*kind.type.info != typeid(LocalizationData)) return nullptr;
        return std::make_shared<std::vector<LocalizationData>>(std::vector<LocalizationData>{{"hello", "Hello"}});
    }
};

class SelectLanguageButtonTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp({.draws = true});
        EventSystem::Create({});
        const auto tables = std::make_shared<Texts>();
        localization = Localization::Create(tables, tables, nullptr, nullptr);
        localization->Initialize();
        Frames(2);
        list = &engine::Assets::Load<engine::Template>("UIElements/LanguageList")->Instantiate(canvas.Get());
        Frames(2);
    }
    // Collects every marked entry, each followed by a space. Comparing with "english " thus also
    // proves that no other entry is marked.
    std::string Marked() const {
        std::string names;
        for (const auto* entry : list->GetAllBelow<SelectLanguageButton>())
            if (entry->Host().Child("toggle/selectionCheckmark")->IsActive()) names += entry->Host().Name() + " ";
        return names;
    }
    engine::Toggle& Entry(const char* name) { return *list->Child(std::string("languages/") + name + "/toggle")->Get<engine::Toggle>(); }
    std::shared_ptr<Localization> localization;
    engine::Ref<engine::SceneObject> list;
};

TEST_F(SelectLanguageButtonTest, ChangesTheLanguageBehindAnOverlayThatCloses) {
    EXPECT_EQ(Marked(), "english ");
    // The language already chosen is tapped first and must stay.
    Tap(Entry("english"));
    EXPECT_EQ(localization->CurrentLanguage(), Language::English);
    Tap(Entry("german"));
    // The overlay has to be gone before the language and its mark are compared.
    ASSERT_TRUE(PassUntil([&] { return !Views().IsActiveView(View::OverlayLoadingView); }, 2));
    EXPECT_EQ(localization->CurrentLanguage(), Language::German);
    EXPECT_EQ(Marked(), "german ");
    SavePicture("LanguageList");
    Tap(Entry("english"));  // the way back works too
    Pass(1);
    EXPECT_EQ(Marked(), "english ");
}

}  // namespace
}  // namespace Kelvane::Orvo
