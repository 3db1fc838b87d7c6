#pragma once
#include <memory>
#include <utility>

#include "engine/core/Object.h"
#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {

// How long a manager lives. A lifetime ends as a whole: its managers go, the newest first, and none is made any more until it begins anew.
enum class Lifetime {
    Run,
    Login,  // whatever belongs to the player: another one may come when the game is loaded again, in whose steps it has to be made
    Hub,
    Park
};
void BeginLifetime(Lifetime lifetime);
void EndLifetime(Lifetime lifetime);
void JoinLifetime(Lifetime lifetime, void (*letGo)());  // the managers' side; throws engine::Missing after the end

// A base of what there is one of at a time. It is found by its class:
//
//     class Wallet final : public engine::Object, public Manager<Wallet, Lifetime::Login> {};
//     Wallet::Instance()->Load();
template <class T, Lifetime LIFETIME = Lifetime::Run>
class Manager {
public:
    static engine::Found<T> Instance() { return Holder()->get(); }  // none before it was made
    static bool HasInstance() { return Instance() != nullptr; }

    // Makes it, in place of the one before.
    template <class... A>
    static std::shared_ptr<T> Create(A&&... arguments) {
        return Own(engine::Make<T>(std::forward<A>(arguments)...));
    }
    // The same for one of a class derived from T.
    static std::shared_ptr<T> Own(std::shared_ptr<T> manager) {
        JoinLifetime(LIFETIME, &LetGo);
        *Holder() = std::move(manager);
        return *Holder();
    }
    static void LetGo() { *Holder() = nullptr; }

private:
    static engine::PerRun<std::shared_ptr<T>>& Holder() {
        static engine::PerRun<std::shared_ptr<T>> holder;
        return holder;
    }
};

// One that is made when it is first asked for, and so is always there. Throws engine::Missing after the end of its lifetime.
template <class T, Lifetime LIFETIME = Lifetime::Run>
class ManagerOnDemand : public Manager<T, LIFETIME> {
public:
    static T& Instance() { return ManagerOnDemand::HasInstance() ? *Manager<T, LIFETIME>::Instance() : *T::Create(); }
};

}  // namespace Kelvane::Orvo
