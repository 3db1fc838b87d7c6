#pragma once
#include "engine/core/Object.h"
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// One thing that a peep does. Its actor owns it, starts it once and lets it go when it has ended, or in the middle when the peep goes.
class Action : public engine::Object {
public:
    ~Action() override { run.Stop(); }
    void Start() {
        started = true;
        run = engine::StartTask(Run());
    }
    bool Started() const { return started; }
    bool IsFinished() const { return started && !run.IsRunning(); }

protected:
    virtual engine::Task<> Run() = 0;

private:
    bool started = false;
    engine::TaskHandle run;
};

}  // namespace Kelvane::Orvo
