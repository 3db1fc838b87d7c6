#pragma once
#include <utility>

namespace Kelvane::Orvo {

// While one of these lives, the money counters of all screens stand still, because its owner animates a payment itself. Let it go before a
// counter is to count. It may be a local of a task: then a task that is stopped frees the counters too.
class CeremonyLock {
public:
    CeremonyLock() { ++count; }
    CeremonyLock(CeremonyLock&& other) noexcept : isHeld(std::exchange(other.isHeld, false)) {}
    CeremonyLock& operator=(CeremonyLock&& other) noexcept {
        std::swap(isHeld, other.isHeld);
        return *this;
    }
    ~CeremonyLock() { count -= isHeld; }

    static bool IsLocked() { return count > 0; }

private:
    inline static int count = 0;
    bool isHeld = true;
};

}  // namespace Kelvane::Orvo
