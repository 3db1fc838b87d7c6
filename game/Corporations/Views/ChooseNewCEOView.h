#pragma once
#include "game/Corporations/Views/CorpView.h"

namespace Kelvane::Orvo {

class CorpPlayerRow;
class RowList;

// A CEO who leaves chooses who takes over.
class ChooseNewCEOView final : public CorpView {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void Choose(CorpPlayerRow& row);  // asks, hands over and leaves
    void OnLeft();

    RowList* members = nullptr;
};

}  // namespace Kelvane::Orvo
