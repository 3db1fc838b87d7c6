#include "game/Core/Time/Runner.h"

#include <vector>

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {
namespace {

struct RunningMethod {
    engine::Callback<> method;
    int32_t priority;
};
using Methods = std::vector<RunningMethod>;

struct Lists {
    Methods update, lateUpdate;
    engine::Ref<engine::Component> host;
    Methods& Of(Runner::ExecutionTime time) { return time == Runner::ExecutionTime::LateUpdate ? lateUpdate : update; }
};
engine::PerRun<Lists> lists;

// Who left without saying so equals nobody: a new object may stand where the old one stood.
Methods::iterator Find(Methods& methods, const engine::Callback<>& method) {
    return std::find_if(methods.begin(), methods.end(), [&](const RunningMethod& m) { return m.method && m.method == method; });
}

// Between a lower and a higher priority, else at the end.
void Insert(Methods& methods, RunningMethod method) {
    const auto gap = std::adjacent_find(methods.begin(), methods.end(), [&](const RunningMethod& a, const RunningMethod& b) {
        return a.priority < method.priority && method.priority < b.priority;
    });
    methods.insert(gap == methods.end() ? gap : gap + 1, std::move(method));
}

// The methods may register and stop others meanwhile, so the list is looked at anew for each.
void CallAll(Methods& methods) {
    for (size_t i = 0; i < methods.size();) {
        const engine::Callback<> method = methods[i].method;
        if (method) {
            method();
            ++i;
        } else {
            methods.erase(methods.begin() + static_cast<std::ptrdiff_t>(i));
        }
    }
}

}  // namespace

class Runner::SceneletRunner final : public engine::Component {
    void OnUpdate() override { CallAll(lists->update); }
    void OnLateUpdate() override { CallAll(lists->lateUpdate); }
};

void Runner::Run(engine::Callback<> method, int32_t priority, ExecutionTime methodType) {
    if (!lists->host) {
        engine::SceneObject& object = engine::SceneObject::Create("SceneletRunner");
        object.KeepAcrossScenes();
        lists->host = &object.Add<SceneletRunner>();
    }
    Methods& methods = lists->Of(methodType);
    if (Find(methods, method) == methods.end()) Insert(methods, {std::move(method), priority});
}

void Runner::Stop(const engine::Callback<>& method, ExecutionTime methodType) {
    Methods& methods = lists->Of(methodType);
    if (const auto found = Find(methods, method); found != methods.end()) methods.erase(found);
}

}  // namespace Kelvane::Orvo
