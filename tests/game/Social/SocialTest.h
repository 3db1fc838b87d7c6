#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Json.h"
#include "engine/scene/SceneObject.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {

// A player among others, whom the test plays at the backend. The pretend neighbours stay away.
class SocialTest : public HUDTest {
protected:
    void PrepareServices() override;
    void OpenParkOfLevel(int32_t level);
    static services::EmbeddedPlayFab& Server();
    static std::string Me();
    static services::Caller As(const std::string& player);
    static std::string Meet(const std::string& name, int32_t level, int64_t parkValue);  // their id
    static engine::Json Act(const std::string& player, const std::string& function, const engine::JsonMap& arguments);
    static void Befriend(const std::string& player);                           // both ways, without the game
    static int64_t Count(const std::string& table, const std::string& where);  // rows of the backend's table
    void LosePower();                                                          // the game ends in this very frame, and is opened again
    template <class T>
    void TapFirst(int32_t view) {  // of a list's rows, such as a friend
        const T* const part = ViewManager::Instance().GetActiveView<BaseView>(view)->Host().template GetBelow<T>();
        ASSERT_TRUE(part);
        TapObject(part->Host());
    }
    template <class T>
    void TapHudButton() {  // it lies in a menu that unrolls
        const T* const button = HudRoot().GetBelow<T>(engine::Inactive::Include);
        ASSERT_TRUE(button);
        if (!button->Host().IsActiveInScene()) Unroll(button->Host());
        TapObject(button->Host());
        Pass(1);
    }

private:
    static engine::SceneObject& HudRoot();
    void Unroll(const engine::SceneObject& button);
};

}  // namespace Kelvane::Orvo
