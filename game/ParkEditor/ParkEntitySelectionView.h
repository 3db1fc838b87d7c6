#pragma once

namespace Kelvane::Orvo {

struct BaseCardData;

// The build menu. These operations also work while it is closed.
class ParkEntitySelectionView {
public:
    static bool IsIncluded(const BaseCardData& card);  // the menu shows it
    static void SetNeedCardsReorderingNextTime();
    static void AddRedBadges(const BaseCardData& card, int count);
};

}  // namespace Kelvane::Orvo
