#pragma once
#include <memory>
#include <stdexcept>

#include "engine/core/PerRun.h"

namespace services {

// Each hosted service is an abstract class, T; who starts the program installs what stands behind it.
template <class T>
class Installed {
public:
    virtual ~Installed() = default;
    static T& Instance() {
        if (!*Holder()) throw std::logic_error("a service was asked that nobody installed");
        return **Holder();
    }
    static void Install(std::unique_ptr<T> service) { *Holder() = std::move(service); }

private:
    static engine::PerRun<std::unique_ptr<T>>& Holder() {
        static engine::PerRun<std::unique_ptr<T>> holder;
        return holder;
    }
};

}  // namespace services
