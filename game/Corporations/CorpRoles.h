#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// The ranks in a corporation, by the ids that the backend has for them, and what each of them may do.
// Who belongs to none has the empty role.
class CorpRoles {
public:
    static constexpr const char *CEO = "admins", *VICE_PRESIDENT = "vp", *MANAGER = "members";
    enum class Right { Promote, Demote, Fire, AcceptApplications, Invite, EditCorpInfo, SendPM, SeeInvitationsSent };

    // The game data decide. The first three are done to a member of the role `target`; the others only ask who does them.
    static bool May(const std::string& role, Right right, const std::string& target);
    static bool May(const std::string& role, Right right) { return May(role, right, role); }

    static std::string GetNextRole(const std::string& role);  // at the end of the ladder the same one
    static std::string GetPrevRole(const std::string& role);
    static int32_t GetRoleAsValue(const std::string& role);  // 0 is the CEO; the last value stands for all that is no role
    static std::string GetName(const std::string& role);     // in the player's language; empty for what is no role
    static std::shared_ptr<engine::Picture> GetIcon(const std::string& role);
};

}  // namespace Kelvane::Orvo
