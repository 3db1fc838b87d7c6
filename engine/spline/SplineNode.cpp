/*
 * Registers the component for reflection with no fields, as it declares none.
 */
#include "engine/spline/SplineNode.h"

REFLECT(engine::SplineNode)
