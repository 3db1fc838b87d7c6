#pragma once
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/ViewManager/ModalPanelsManagerTypes.h"

namespace Kelvane::Orvo {

struct ModalPanelDescriptor {
    std::string viewName, panelType;
    REFLECTED;
};

// Says which kind of pop-up each view is. A view stands at most once in the two lists together.
class ModalPanelRegister final : public engine::Asset {
public:
    static constexpr const char* PATH = "UI/ModalPanelRegister";
    std::unordered_map<int32_t, ModalPanelTypeEnum> GetAssociations() const;  // by view id

    std::vector<ModalPanelDescriptor> designControlledPanels, codeControlledPanels;
    REFLECTED;
};

}  // namespace Kelvane::Orvo
