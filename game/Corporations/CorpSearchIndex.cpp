#include "game/Corporations/CorpSearchIndex.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CorpSearchIndex::FindByAveragePlayerLevel(int32_t, Found) { NOT_BUILT_YET(""); }
void CorpSearchIndex::FindByName(const std::string&, Found) { NOT_BUILT_YET(""); }
void CorpSearchIndex::Create(const std::string&, const CorpData&) { NOT_BUILT_YET(""); }
void CorpSearchIndex::Change(const std::string&, const CorpData&) { NOT_BUILT_YET(""); }
void CorpSearchIndex::AddMember(const std::string&, const CorpMemberSearchData&) { NOT_BUILT_YET(""); }
void CorpSearchIndex::RemoveMember(const std::string&, const std::string&) { NOT_BUILT_YET(""); }
void CorpSearchIndex::Delete(const std::string&) { NOT_BUILT_YET(""); }
CorpMemberSearchData CorpSearchIndex::GetPlayer() {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
