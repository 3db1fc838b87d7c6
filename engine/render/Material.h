#pragma once
#include "engine/resources/Asset.h"
namespace engine {
class Material : public Asset {};
}
