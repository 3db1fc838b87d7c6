#pragma once
#include "game/Corporations/CorporationManager.h"
#include "game/Social/Mailbox/MailboxRecords.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {

// The player, whose corporation is found and left by touches, and others who play at the same backend.
class CorporationTest : public EditorTest {
protected:
    static services::EmbeddedPlayFab& Client() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()); }

    // Somebody else, who calls the backend as any player's game does.
    struct Other {
        std::string id;
        // What is refused throws.
        template <class Result = services::PlayFabResult<void>, class Request>
        Result Call(const std::string& call, const Request& request) const {
            services::Caller caller = GetCaller();
            return services::Ask<Result>(caller, call, request);
        }
        engine::Json Run(const std::string& function, const engine::JsonMap& arguments) const {
            services::Caller caller = GetCaller();
            return services::Run(caller, function, arguments);
        }
        // Founds a corporation, with its entry in the search.
        std::string Found(const std::string& name, bool isInviteOnly = false) const;
        void Join(const std::string& group) const;
        void Invite(const std::string& group, const std::string& player) const;
        void Write(const std::string& player, MessageTypeEnum type, const std::string& title,
                   const std::string& group) const;  // as the backend does, about a corporation
        std::string Role() const;                    // "members of Night Owls", or nothing

    private:
        services::Caller GetCaller() const;
    };
    Other LogIn(const std::string& name);

    void PrepareServices() override;
    // In the main park, at a level at which corporations are open, and with tickets.
    void OpenForCorporations();
    static CorporationManager& Corporations() { return *CorporationManager::Instance(); }
    static std::string Player();
    static uint64_t Tickets();
    // Where the backend has the player, as Other::Role.
    static std::string Role() { return Other{Player()}.Role(); }

    // ---- Touches
    void OpenCorporation();  // the button in the park
    void Tap(int32_t view, std::string_view button);
    void TapRow(int32_t view, std::string_view list, const std::string& text, std::string_view button = {});  // the row with this text
    void TapBelow(int32_t view, std::string_view part, std::string_view button);
    void Write(int32_t view, std::string_view field, const std::string& text);
    void Accept();  // the question that is asked
    void Found(const std::string& name);
    void TapAndWait(const engine::SceneObject& object);  // for the backend's answer
    void CloseAll();
};

}  // namespace Kelvane::Orvo
