#include "game/ViewManager/ModalPanelRegister.h"

namespace Kelvane::Orvo {

REFLECT(ModalPanelDescriptor, viewName, panelType)
REFLECT(ModalPanelRegister, designControlledPanels, codeControlledPanels)

std::unordered_map<int32_t, ModalPanelTypeEnum> ModalPanelRegister::GetAssociations() const {
    std::unordered_map<int32_t, ModalPanelTypeEnum> associations;
    for (const auto* panels : {&designControlledPanels, &codeControlledPanels})
        for (const auto& [viewName, panelType] : *panels) associations.emplace(static_cast<int32_t>(viewName), panelType);
    return associations;
}

}  // namespace Kelvane::Orvo
