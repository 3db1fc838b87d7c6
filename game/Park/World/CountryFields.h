#pragma once
#include <memory>

namespace engine {
class Material;
}

namespace Kelvane::Orvo {

class CountryBuilder;

// Fields, pastures and farms, made of code and a few models.
namespace CountryFields {

void Build(CountryBuilder& builder, std::shared_ptr<engine::Material> meadow);

}  // namespace CountryFields

}  // namespace Kelvane::Orvo
