#pragma once
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class InputField;
}

namespace Kelvane::Orvo {

// What the search looks for. A name counts before a level.
class CorpSearchFilterView final : public CorpView {
public:
    REFLECTED;
    void UI_ApplyFilter();

private:
    void OnStarted() override;
    int32_t GetLevel() const;

    engine::InputField *inputFieldCorpName = nullptr, *inputFieldAveragePlayerLevel = nullptr;
    engine::Button* applyButton = nullptr;
};

VIEW_ID(CorpSearchFilterView)

}  // namespace Kelvane::Orvo
