/*
 * Makes the values of both camera enums known to the engine's reflection.
 */
#include "game/Camera/CameraTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::CameraEvent, Camera_Update, Camera_Rotate, Camera_Move, Camera_Zoom)
REFLECT_ENUM(Kelvane::Orvo::AnimationStatus, introCompleted)
