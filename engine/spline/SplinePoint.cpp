/*
 * Registers a point's fields for reflection, without connectedNode; type is named "_type".
 */
#include "engine/spline/SplinePoint.h"

REFLECT_ENUM(engine::SplinePointType, SmoothMirrored, Broken, SmoothFree)
REFLECT(engine::SplinePoint, type, position, color, normal, size, tangent, tangent2)
REFLECT_NAME(engine::SplinePoint, type, "_type")
