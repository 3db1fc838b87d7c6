/*
 * Keeps the enabled lights in the order in which they came, so that Main passes to the next when
 * the first is disabled, and is null without any.
 */
#include "engine/render/Light.h"

#include "engine/core/PerRun.h"

namespace engine {

REFLECT(Light, color, intensity, ambient, castsShadows, softness, night, snow)

namespace {
PerRun<std::vector<Light*>> lights;
PerRun<ShadowQuality> shadows;
}  // namespace

Light* Light::Main() { return lights->empty() ? nullptr : lights->front(); }
ShadowQuality& Light::Shadows() { return *shadows; }
void Light::OnEnabled() { lights->push_back(this); }
void Light::OnDisabled() { std::erase(*lights, this); }

}  // namespace engine
