#include "engine/render/MeshRenderer.h"
namespace engine { REFLECT(MeshRenderer, color) }
