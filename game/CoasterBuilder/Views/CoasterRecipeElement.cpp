/*
 * Puts a card's picture into its image, and changes nothing if either is missing.
 */
#include "game/CoasterBuilder/Views/CoasterRecipeElement.h"

#include "engine/ui/Image.h"

REFLECT(Kelvane::Orvo::CoasterRecipeElement, image)

namespace Kelvane::Orvo {

void CoasterRecipeElement::AssignSprite(const std::shared_ptr<engine::Picture>& sprite) {
    if (sprite && image) image->SetPicture(sprite);
}

}  // namespace Kelvane::Orvo
