#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The frame around a ceremony of cards. It can tell that they were bought in the web store.
class OpeningCeremonyParent final : public engine::Component {
public:
    REFLECTED;
    void SetWebstorePurchaseMarkerActive(bool active);

protected:
    void OnDisabled() override { SetWebstorePurchaseMarkerActive(false); }

private:
    engine::SceneObject* webstoreMarker = nullptr;
};

}  // namespace Kelvane::Orvo
