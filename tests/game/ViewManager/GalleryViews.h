#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/StatItem.h"
#include "game/UI/Widgets/CategoryButton.h"

// Screens whose code is still to be written, as their templates see them: the elements alone. Once a class exists under its own name, that
// one answers, and what stands here can go.
namespace Kelvane::Orvo::Gallery {

struct BadgeCounter : engine::Component {
    REFLECTED;
    engine::SceneObject* badge = nullptr;
    engine::Label* badgeText = nullptr;
};

// A place for a card: it holds one, is free, or has its price.
struct UnlockableSlot : engine::Component {
    REFLECTED;
    engine::SceneObject *cardObject = nullptr, *plusIcon = nullptr;
    engine::Button* button = nullptr;
    engine::Image *slotImage = nullptr, *lockIcon = nullptr, *currencyCostImage = nullptr;
    engine::Label* costPrice = nullptr;
};

}  // namespace Kelvane::Orvo::Gallery
