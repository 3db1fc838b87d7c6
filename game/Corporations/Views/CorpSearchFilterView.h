#pragma once
#include "game/Corporations/Views/CorpView.h"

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

    engine::InputField *inputFieldCorpName = nullptr, *inputFieldAveragePlayerLevel = nullptr;
    engine::Button* applyButton = nullptr;
};

}  // namespace Kelvane::Orvo
