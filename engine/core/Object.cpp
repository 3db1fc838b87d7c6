#include "engine/core/Object.h"

#include <cxxabi.h>

#include <cstdlib>
#include <vector>

namespace engine {
namespace {

struct Retired {
    void (*free)(void*);
    void* object;
};

// Left standing at exit: static holders may let go of their objects after it would have been destroyed.
std::vector<Retired>& Waiting() {
    static auto* waiting = new std::vector<Retired>;
    return *waiting;
}

}  // namespace

Missing::Missing(const std::type_info& type) : logic_error("asked something of a " + ReadableName(type) + " that is gone") {}

Object::~Object() {
    Leave();
    if (life && --life->refs == 0) delete life;
}

Life* Object::GetLife() const {
    if (!life) {
        life = new Life;
        life->gone = left;
    }
    return life;
}

void Object::Leave() const {
    left = true;
    if (life) life->gone = true;
}

std::string ReadableName(const std::type_info& type) {
    int status = 0;
    char* name = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
    std::string readable = status == 0 ? name : type.name();
    std::free(name);
    return readable;
}

void Retire(void (*free)(void*), void* object) { Waiting().push_back({free, object}); }

void FreeRetired() {
    // Freeing one may let go of the next.
    while (!Waiting().empty()) {
        const auto dead = std::exchange(Waiting(), {});
        for (const Retired& d : dead) d.free(d.object);
    }
}

}  // namespace engine
