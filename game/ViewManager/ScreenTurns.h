#pragma once
#include <coroutine>
#include <cstdint>
#include <memory>

namespace Kelvane::Orvo {

// What comes to the player, the first before all others.
enum class Turn : int32_t {
    Upgrade,  // what a touch has brought: a card one level up, a pack that was opened by hand. It lies over the touched screen
    Level,    // the feast of a new level
    Pack,     // cards, and what else has come with something
    Lesson,   // its next step
    PopUp,    // questions, news, offers, and packs that have time
    Notice,   // a bubble in the HUD
};

// Whose turn it is to have the screen. Only here it is decided who gives way: what is shown is never interrupted, and who waits comes
// before all of a later turn. But who can't come yet, since the player builds or reads something, holds up nobody.
//
//     co_await ScreenTurns::Until(Turn::Lesson);  // then show it in this frame
//
// The queue of pop-ups asks too, so a pop-up is only asked for there.
class ScreenTurns {
public:
    static bool IsFree(Turn turn);

    // For what waits in a list: it counts as waiting for as long as this is held.
    [[nodiscard]] static std::shared_ptr<const Turn> Claim(Turn turn);

    struct Until {
        Turn turn;
        explicit Until(Turn t) : turn(t) {}
        bool await_ready() const { return IsFree(turn); }
        void await_suspend(std::coroutine_handle<> task) const;
        void await_resume() const {}
    };
};

}  // namespace Kelvane::Orvo
