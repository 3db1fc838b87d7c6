/*
 * Registers the values of both enums with the engine's reflection, name by name.
 */
#include "game/CoasterBuilder/Views/CoasterNodeEditorViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CoasterNodeEditorUpdateType, AttachNodeWidgets, DetachNodeWidgets, TurnOffNodeWidgets, TurnOnNodeWidgets)
REFLECT_ENUM(Kelvane::Orvo::CoasterNodeWidgetsMode, NodeEditing, InsertEditing)
