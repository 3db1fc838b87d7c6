/*
 * Keeps the list of enabled lamps and one counter shared by them all, which rises whenever a lamp
 * is switched on or off, moved, or given a colour or reach. LampMap compares it with its own copy
 * to learn when to draw anew.
 */
#include "engine/render/Lamp.h"

#include "engine/core/PerRun.h"

namespace engine {

REFLECT(Lamp, color, reach)

namespace {

struct Lamps {
    std::vector<Lamp*> all;
    uint32_t version = 0;
};
PerRun<Lamps> lamps;

}  // namespace

const std::vector<Lamp*>& Lamp::All() { return lamps->all; }
uint32_t Lamp::Version() { return lamps->version; }

void Lamp::PlaceChanged() { ++lamps->version; }

void Lamp::SetColor(const Color& c) {
    color = c;
    ++lamps->version;
}

void Lamp::SetReach(float r) {
    reach = r;
    ++lamps->version;
}

void Lamp::OnEnabled() {
    Host().Watch(*this);
    lamps->all.push_back(this);
    ++lamps->version;
}

void Lamp::OnDisabled() {
    Host().Unwatch(*this);
    std::erase(lamps->all, this);
    ++lamps->version;
}

}  // namespace engine
