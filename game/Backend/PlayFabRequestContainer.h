#pragma once
#include <memory>

#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

// One call to the backend that waits in a dispatcher's queue.
class BaseRequestContainer : public engine::Object {
public:
    explicit BaseRequestContainer(bool isUpdateable);
    virtual void Dispatch() = 0;
    virtual void Fail(const std::string& reason) = 0;  // where the call could not even be made
    bool IsUpdateable() const { return isUpdateable; }

    const uint32_t Id;
    float Delay = 0;  // in seconds, from the call's turn to its sending

private:
    bool isUpdateable;  // may be merged with another one
};

template <class TRequest, class TResult>
class PlayFabRequestContainer final : public BaseRequestContainer {
public:
    using API = services::PlayFabClientAPI;
    using EndpointHandler = void (API::*)(const TRequest&, API::Success<TResult>, API::Failure);

    explicit PlayFabRequestContainer(EndpointHandler endpoint, bool isUpdateable = true)
        : BaseRequestContainer(isUpdateable), Endpoint(endpoint) {}
    // Another call of the same kind with the same callbacks, and a request of its own.
    std::shared_ptr<PlayFabRequestContainer> MakeSibling() const {
        auto sibling = engine::Make<PlayFabRequestContainer>(Endpoint, IsUpdateable());
        sibling->SuccessCallback = SuccessCallback;
        sibling->FailureCallback = FailureCallback;
        return sibling;
    }

    void Dispatch() override { (API::Instance().*Endpoint)(Request, SuccessCallback, FailureCallback); }
    void Fail(const std::string& reason) override {
        services::PlayFabError error;
        error.ErrorMessage = reason;
        FailureCallback(error);
    }

    TRequest Request;
    API::Success<TResult> SuccessCallback;
    API::Failure FailureCallback;
    const EndpointHandler Endpoint;
};

}  // namespace Kelvane::Orvo
