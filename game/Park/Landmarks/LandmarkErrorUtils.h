#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

enum class CategoryEnum : int32_t;
enum class FilterEnum : int32_t;
enum class SubCategoryEnum : int32_t;
struct BaseCardData;

// Tells the player why something in the build menu is no use for the landmark that asks for a card.
namespace LandmarkErrorUtils {

void DisplayInvalidCardError(const BaseCardData& card);
void DisplayInvalidMenuCategoryError(CategoryEnum category);
void DisplayInvalidMenuSubCategoryError(SubCategoryEnum subCategory);
void DisplayInvalidMenuFilterError(FilterEnum filter);

bool IsOwningAllSpecialCards();  // that can still be had

}  // namespace LandmarkErrorUtils

}  // namespace Kelvane::Orvo
