#pragma once
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class CorpPlayerRow;
class RowList;

// A CEO who leaves chooses who takes over.
class ChooseNewCEOView final : public CorpView {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void ShowMembers();
    void Choose(CorpPlayerRow& row);  // asks, hands over and leaves

    RowList* members = nullptr;
};

VIEW_ID(ChooseNewCEOView)

}  // namespace Kelvane::Orvo
