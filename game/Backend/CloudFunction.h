#pragma once
#include <cstdint>
#include <string>

#include "engine/core/Reply.h"
#include "engine/records/Json.h"
#include "engine/records/Reflect.h"
#include "game/Backend/CloudScriptRevision.h"

namespace Kelvane::Orvo {

enum class OnlineCall : int32_t;

// Calls one of the functions that run at the hosted backend, with the fields of a record as its arguments:
//
//     CloudFunction::Call("RemoveTradeRequest", RemoveTradeRequestsData{groupId, requesterIds},
//                         {{this, &X::OnDone}, {this, &X::OnFailed}});
//
// The answer is the JSON text of what the function gives back, to be read with care. A function that has failed is a failure, and the reply
// hears the error's name and why. The call goes out even if who asked has gone.
class CloudFunction {
public:
    using Answer = engine::Reply<const std::string&, const std::string&>;
    static void Call(const std::string& name, const std::string& arguments, Answer answer,
                     int32_t revision = CloudScriptRevision::SocialPlatformRevision());
    template <class Arguments>
    static void Call(const std::string& name, const Arguments& arguments, Answer answer,
                     int32_t revision = CloudScriptRevision::SocialPlatformRevision()) {
        Call(name, engine::WriteRecord(arguments), std::move(answer), revision);
    }
    // The operators hear how this one went, also if who asked has gone.
    static void CallAndReport(OnlineCall kind, const std::string& name, const engine::JsonMap& arguments, Answer answer,
                              int32_t revision = CloudScriptRevision::SocialPlatformRevision());
};

}  // namespace Kelvane::Orvo
