#pragma once
#include <gtest/gtest.h>

#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/HUD/MainHUDView.h"

namespace Kelvane::Orvo {

// Somebody who opens the free packs of the park's screen. After one he may have a second one for a video.
template <class Game>
class FreePackTest : public Game {
protected:
    void WaitForFreePack() {
        this->Host().Sleep(4 * 3600 + 60);
        this->Pass(3);
    }
    void OpenUpToVideo() {
        WaitForFreePack();
        this->TapElement(View::MainHUDView, "dailyRewardButton");
        for (int tap = 0; tap < 100 && !FindVideoButton(); ++tap) {
            this->Host().Tap({640, tap % 2 ? 65.f : 360.f});
            this->PlayScript();
        }
        ASSERT_TRUE(FindVideoButton());
    }
    void TapVideoButton() {
        this->Host().Tap(FindVideoButton()->Host().Rect()->WorldRect().Center());
        this->PlayScript();
    }

private:
    // On the stage of the pack's opening, which is no view.
    static engine::Button* FindVideoButton() {
        auto* const stage = engine::SceneWorld::Get().ActiveScene().Root("CardCeremonyParent");
        for (engine::Button* const button : stage->GetAllBelow<engine::Button>())
            if (button->Host().Name() == "watchAdButton") return button;
        return nullptr;
    }
};

}  // namespace Kelvane::Orvo
