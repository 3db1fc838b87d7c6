/*
 * Turns two lists of view names and type names into one map from view id to pop-up type. The asset
 * type is registered during static initialization.
 */
#include "game/ViewManager/ModalPanelRegister.h"

#include "engine/core/Text.h"
#include "engine/records/Enum.h"
#include "engine/resources/DataAsset.h"

namespace Kelvane::Orvo {

REFLECT(ModalPanelDescriptor, viewName, panelType)
REFLECT(ModalPanelRegister, designControlledPanels, codeControlledPanels)

static const bool registered = engine::RegisterDataAsset<ModalPanelRegister>();

std::unordered_map<int32_t, ModalPanelTypeEnum> ModalPanelRegister::GetAssociations() const {
    std::unordered_map<int32_t, ModalPanelTypeEnum> associations;
    // The order decides duplicates: emplace keeps the first entry, so a view named in both lists
    // gets its type from designControlledPanels.
    for (const auto* panels : {&designControlledPanels, &codeControlledPanels})
        for (const auto& [viewName, panelType] : *panels)
            if (const auto type = engine::FindMember<ModalPanelTypeEnum>(panelType))
                associations.emplace(engine::TextHash(viewName), *type);
    return associations;
}

}  // namespace Kelvane::Orvo
