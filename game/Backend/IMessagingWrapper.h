/*
 * An interface for sending, fetching, marking and deleting the messages in a player's mailbox,
 * where each operation takes one callback for success and one for failure.
 */
#pragma once
#include "game/Backend/ICloudDatabaseWrapper.h"

namespace Kelvane::Orvo {

struct UserMailboxMessageData;

// The players' mailboxes on the backend.
class IMessagingWrapper : public engine::Object {
public:
    // Title and content are neighbouring strings, so swapping them compiles unnoticed.
    virtual void SendMessage(const std::string& playerId, int32_t messageType, const std::string& title, const std::string& content,
                             engine::Callback<> onSuccess, ServerFailure onFail) = 0;
    virtual void FetchMessages(const std::string& playerId, engine::Callback<const UserMailboxMessageData&> onSuccess,
                               ServerFailure onFail) = 0;
    virtual void SetMessageAsRead(const std::string& playerId, int32_t messageId, engine::Callback<> onSuccess, ServerFailure onFail) = 0;
    // Both answer the number that the backend gives back.
    virtual void DeleteMessage(const std::string& playerId, int32_t messageId, engine::Callback<int32_t> onSuccess,
                               ServerFailure onFail) = 0;
    // The ids are taken by value, so a caller that no longer needs its list can move it in.
    virtual void DeleteMessages(const std::string& playerId, std::vector<int32_t> messageIds, engine::Callback<int32_t> onSuccess,
                                ServerFailure onFail) = 0;
};

}  // namespace Kelvane::Orvo
