#pragma once
#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// A screen that closes itself and tells who waits for it.
class IClosable {
public:
    virtual ~IClosable() = default;
    virtual void Close() = 0;
    virtual void RegisterOnCloseComponent(engine::Callback<> onClose) = 0;  // heard once, at the next closing
};

}  // namespace Kelvane::Orvo
