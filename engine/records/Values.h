#pragma once
// What the readers and writers of values share.
#include "engine/records/Codec.h"

namespace engine {

// Integers and enumerations of any width; unsigned 64-bit ones pass as the same bits.
int64_t LoadInteger(const Codec& codec, const void* value);
// False, with nothing changed, when the type cannot hold it. `negative` tells -1 from the largest unsigned number.
bool StoreInteger(const Codec& codec, void* value, int64_t number, bool negative);

// The name of one of the numbers of Kind::Floats.
std::string_view PartName(const Codec& codec, size_t index);

}  // namespace engine
