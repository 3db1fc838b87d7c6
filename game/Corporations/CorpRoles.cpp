/*
 * Answers what a rank may do and how the ranks follow one another. Permissions come from three
 * linked tables of the game data, which May walks from the acting role to the target. Order, names
 * and icons rest on the fixed LADDER instead, through GetRoleAsValue. A role that is not known
 * gets no right, no name and no icon.
 */
#include "game/Corporations/CorpRoles.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpTables.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {
namespace {

struct Rank {
    const char *id, *name;
};
// Highest rank first: the position is the value that GetRoleAsValue returns, and promotion moves
// towards 0. Reordering the rows changes both.
constexpr Rank LADDER[]{{CorpRoles::CEO, "view__clan__member_rank_ceo"},
                        {CorpRoles::VICE_PRESIDENT, "view__clan__member_rank_vp"},
                        {CorpRoles::MANAGER, "view__clan__member_rank_manager"}};
constexpr int32_t RANKS = static_cast<int32_t>(std::size(LADDER));

// The row with this value in this column, or none.
template <class Row, class Value>
std::shared_ptr<const Row> FindRow(Value Row::*column, const Value& value) {
    // Compares one column, chosen by a member pointer, and takes the first match. The position
    // found is then used to fetch the row as a shared pointer.
    const TableRows<Row> rows = SystemManager::Instance()->StaticGameDataProvider().GetInstances<Row>();
    const Row* const row = std::ranges::find(rows, value, column);
    return row == rows.end() ? nullptr : rows.Row(static_cast<size_t>(row - rows.begin()));
}

std::shared_ptr<const MemberRoleData> FindRole(const std::string& role) {
    const auto row = FindRow(&MemberRoleData::name, role);
    if (!row) engine::LogError("no row of the table \"Roles\" has the name " + role);
    return row;
}

// Each right has its own column, and that column holds the number of a permission group, not a yes
// or no.
int32_t MemberRolePermissionData::*ColumnOf(CorpRoles::Right right) {
    using enum CorpRoles::Right;
    switch (right) {
        case Promote:
            return &MemberRolePermissionData::promote;
        case Demote:
            return &MemberRolePermissionData::demote;
        case Fire:
            return &MemberRolePermissionData::fire;
        case AcceptApplications:
            return &MemberRolePermissionData::canAcceptApplications;
        case Invite:
            return &MemberRolePermissionData::canInvite;
        case EditCorpInfo:
            return &MemberRolePermissionData::canEditCorpInfo;
        case SendPM:
            return &MemberRolePermissionData::canSendPM;
        case SeeInvitationsSent:
            return &MemberRolePermissionData::canSeeInvitationsSent;
    }
    return nullptr;
}

}  // namespace

// For "vp" and Fire, the role's rolePermission finds its row in the permissions, the column fire
// there might hold 2, and group 2 then says which target roles are covered. A missing row at any
// step means no.
bool CorpRoles::May(const std::string& role, Right right, const std::string& target) {
    if (role.empty() || target.empty()) return false;
    const auto actor = FindRole(role), other = FindRole(target);
    if (!actor || !other) return false;
    const auto permissions = FindRow(&MemberRolePermissionData::roleUID, actor->rolePermission);
    const auto group = permissions ? FindRow(&MemberPermissionGroupData::uid, (*permissions).*ColumnOf(right)) : nullptr;
    if (!group) return false;
    const bool covers[]{group->role0, group->role1, group->role2};
    // The target's uid comes from the table and serves as an index, so it is checked against 0 to
    // 2 first.
    return other->uid >= 0 && other->uid < RANKS && covers[other->uid];
}

int32_t CorpRoles::GetRoleAsValue(const std::string& role) {
    // Compares the text of the ids. What isn't found yields the end of the ladder, 3, which equals
    // RANKS.
    return static_cast<int32_t>(std::ranges::find(LADDER, role, &Rank::id) - std::begin(LADDER));
}

std::string CorpRoles::GetNextRole(const std::string& role) {
    const int32_t value = GetRoleAsValue(role);
    // "members" has the value 2 and becomes "vp". The CEO at 0 and an unknown role at 3 come back
    // unchanged.
    return value > 0 && value < RANKS ? LADDER[value - 1].id : role;
}
std::string CorpRoles::GetPrevRole(const std::string& role) {
    const int32_t value = GetRoleAsValue(role);
    // Only values 0 and 1 have a rank below them; "members" and unknown roles come back unchanged.
    return value < RANKS - 1 ? LADDER[value + 1].id : role;
}

std::string CorpRoles::GetName(const std::string& role) {
    const int32_t value = GetRoleAsValue(role);
    return value < RANKS ? Localized(LADDER[value].name) : std::string();
}

std::shared_ptr<engine::Picture> CorpRoles::GetIcon(const std::string& role) {
    // The check comes first so that only ids of the ladder become part of a picture's name, such
    // as "Role_vp".
    return GetRoleAsValue(role) < RANKS ? engine::Assets::Load<engine::Picture>("Role_" + role) : nullptr;
}

}  // namespace Kelvane::Orvo
