#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Reply.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Social/Mailbox/Letter.h"

namespace Kelvane::Orvo {

// The player's mail. It is fetched when its screen opens, at each entry to a park, and every ten minutes in it; each time MailboxEvent
// tells how much is unread. What has run out is deleted at the backend, and never shown even if that fails. There is one while corporations
// are switched on.
class MailboxSystem final : public engine::Object, public IEventObserver, public Manager<MailboxSystem, Lifetime::Login> {
public:
    using Letters = std::vector<std::shared_ptr<Letter>>;

    MailboxSystem();
    void Refresh(engine::Reply<> reply = {});
    const Letters& GetLetters() const { return letters; }  // as last fetched, without those that were deleted since
    int32_t GetNumUnreadMessages() const;

    void SetAsRead(Letter& letter);  // at once here
    void Delete(const Letter& letter, engine::Reply<> reply);
    // Gives the cards in it, once even if answers are lost, and deletes it.
    void Claim(const Letter& letter);

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void Take(const UserMailboxMessageData& mailbox);
    void Remove(const Letter& letter);

    Letters letters;
    uint32_t questions = 0;  // only the answer to the last one counts
};

}  // namespace Kelvane::Orvo
