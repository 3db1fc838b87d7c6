#pragma once
#include <cstdint>

#include "engine/core/Callback.h"
#include "engine/core/Data.h"

namespace Kelvane::Orvo {

using ViewTransitionComplete = engine::Callback<>;

// The contract of every screen that the view manager opens. A view is a component on its template's root.
class IView {
public:
    virtual ~IView() = default;

    virtual int32_t viewID() const = 0;  // the id the manager gave it
    virtual void SetViewID(int32_t id) = 0;
    virtual void TransitionIn() = 0;
    // Starts showing with the opening data. True: the view is done with them; false: the manager passes them on through UpdateView. Who
    // can't show anything with them answers BaseView::Refuse().
    virtual bool TransitionIn(const engine::Data& data) = 0;
    // Starts hiding; `onOutComplete` is called once the view is done, at once or later.
    virtual void TransitionOut(ViewTransitionComplete onOutComplete) = 0;
    virtual void UpdateView(const engine::Data& data) = 0;
    virtual void DestroyView() = 0;  // the last notice before the instance is dropped
};

}  // namespace Kelvane::Orvo
