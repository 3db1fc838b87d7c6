// What the player has chosen on this device is there again, at whatever moment the game was stopped.
#include "engine/files/Preferences.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace Kelvane::Orvo {
namespace {

class PlayerChoicesTest : public EngineTest {
protected:
    // A new run on the same device.
    void Begin() {
        texts.reset();
        sound.reset();
        Start({.dataFolder = folder.Path()});
        EventSystem::Create({});
        const auto tables = std::make_shared<EmbeddedProvider>();
        texts = Localization::Create(tables, tables, nullptr, nullptr);
        texts->Initialize();
        sound = SoundManager::Create();
        sound->SetSettingsFromPrefs();
        Frames(2);
    }
    void SetUp() override {}
    void TearDown() override {
        texts.reset();
        sound.reset();
        EngineTest::TearDown();
    }
    const engine::TemporaryFolder folder;
    std::shared_ptr<Localization> texts;
    std::shared_ptr<SoundManager> sound;
};

TEST_F(PlayerChoicesTest, LanguageAndMutesOutliveAStopAtAnyMoment) {
    AllowErrors();  // of files that can't be written any more
    int kept = 0;
    for (int step = 1;; ++step) {
        std::filesystem::remove_all(folder.Path());
        Begin();
        Host().Faults().StopAt(step);
        int chosen = 0;  // how many choices were made before the stop
        const auto count = [&] { chosen += !Host().Faults().HasStopped(); };
        texts->ChangeLanguage(Language::Korean);
        Frames(2);
        count();
        sound->SetIsSfxMuted(true);
        count();
        sound->SetIsMusicMuted(true);
        count();
        const bool wasStopped = Host().Faults().HasStopped();
        Host().Faults().StopAt(1);  // nothing more is written, not even at the end

        Begin();
        kept = (texts->CurrentLanguage() == Language::Korean) + sound->IsSfxMuted() + sound->IsMusicMuted();
        EXPECT_GE(kept, chosen) << "stopped at step " << step;
        if (!wasStopped) break;
    }
    EXPECT_EQ(kept, 3);
}

}  // namespace
}  // namespace Kelvane::Orvo
