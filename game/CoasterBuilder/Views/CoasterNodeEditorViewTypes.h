#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What the screen of the node widgets is told.
enum class CoasterNodeEditorUpdateType : int32_t { AttachNodeWidgets, DetachNodeWidgets, TurnOffNodeWidgets, TurnOnNodeWidgets };

// Which widgets stand at the selected node.
enum class CoasterNodeWidgetsMode : int32_t { NodeEditing, InsertEditing };

}  // namespace Kelvane::Orvo
