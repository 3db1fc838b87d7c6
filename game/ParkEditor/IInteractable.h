#pragma once

namespace Kelvane::Orvo {

// A component of something in the park on which a tap works, such as a season's hidden entertainers. The park editor tells it.
class IInteractable {
public:
    virtual ~IInteractable() = default;
    virtual void HandleInteraction() = 0;
};

}  // namespace Kelvane::Orvo
