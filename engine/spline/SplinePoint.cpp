#include "engine/spline/SplinePoint.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(engine::SplinePointType, SmoothMirrored, Broken, SmoothFree)
