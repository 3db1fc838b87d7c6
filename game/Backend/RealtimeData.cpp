#include "game/Backend/RealtimeData.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void RealtimeData::Get(const std::string&, engine::Reply<const std::string&, const std::string&>) { NOT_BUILT_YET(""); }
void RealtimeData::Find(const services::DataQuery&, engine::Reply<const std::vector<std::string>&, const std::string&>) {
    NOT_BUILT_YET("");
}
void RealtimeData::Set(const std::string&, const std::string&, engine::Reply<void, const std::string&>) { NOT_BUILT_YET(""); }
void RealtimeData::Remove(const std::string&, engine::Reply<void, const std::string&>) { NOT_BUILT_YET(""); }
void RealtimeData::RemoveFound(const services::DataQuery&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
