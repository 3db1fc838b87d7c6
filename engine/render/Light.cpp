#include "engine/render/Light.h"

#include "engine/core/PerRun.h"

namespace engine {

REFLECT(Light, color, intensity, ambient, castsShadows)

namespace {
PerRun<std::vector<Light*>> lights;
}

Light* Light::Main() { return lights->empty() ? nullptr : lights->front(); }
void Light::OnEnabled() { lights->push_back(this); }
void Light::OnDisabled() { std::erase(*lights, this); }

}  // namespace engine
