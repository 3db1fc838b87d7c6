/*
 * Opens a waiting card ceremony on the scene's own stage and keeps that stage just in front of
 * this screen. TransitionIn starts Begin, which takes the next request, has PutOnStage build the
 * matching template, and hands the ceremony the request and this view. If there is no request or
 * nothing can be built, the view closes itself.
 */
#include "game/Cardulum/Views/CeremonyView.h"

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Canvas.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/CardCeremony.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {

REFLECT(CeremonyView)
REFLECT_BASE(CeremonyView, BaseView)

void CeremonyView::TransitionIn() {
    BaseView::TransitionIn();
    StartTask(Begin());
}

engine::Task<> CeremonyView::Begin() {
    co_await engine::NextFrame();  // the view manager has opened it by then, so it may close again
    const auto request = CardCeremonies::Instance().BeginNext();
    CardCeremony* const ceremony = request ? PutOnStage(*request) : nullptr;
    if (ceremony) StartTask(KeepInFront(ceremony->Host().GetAbove<engine::Canvas>()));
    if (ceremony) {
        ceremony->Begin(request, *this);
        co_return;
    }
    // Only a request that was taken is ended, and that after the view has been told to close.
    Close();
    if (request) CardCeremonies::Instance().End();
}

// The stage lies where this screen does: in front of all that was open before, and behind what opens on top.
engine::Task<> CeremonyView::KeepInFront(engine::Ref<engine::Canvas> stage) {
    // Repeated each frame, so a screen that moves from order 20 to 30 takes its stage from 21 to
    // 31; it stops when the stage is gone.
    for (const auto* own = Host().Get<engine::Canvas>(); own && stage; co_await engine::NextFrame())
        stage->SetSortingOrder(own->SortingOrder() + 1);
}

CardCeremony* CeremonyView::PutOnStage(const CeremonyRequest& request) {
    using Kind = CeremonyRequest::Kind;
    const char* const path = request.kind == Kind::Pack      ? "Ceremony/CardOpening"
                             : request.kind == Kind::Upgrade ? "Ceremony/CardUpgrade"
                             : request.kind == Kind::Trade   ? "Ceremony/CardTrade"
                                                             : "Ceremony/PurchaseRecap";
    const engine::SceneObject* const parent = engine::SceneWorld::Get().ActiveScene().Root("CardCeremonyParent");
    const engine::Canvas* const stage = parent ? parent->GetBelow<engine::Canvas>() : nullptr;
    const auto original = engine::Assets::Load<engine::Template>(path);
    // The search includes inactive objects, so a ceremony that is switched off in its template is
    // found too.
    if (stage && original) return original->Instantiate(&stage->Host()).GetBelow<CardCeremony>(engine::Inactive::Include);
    DebugTools::LogError(std::string(path) + ": there is no stage or no template for it");
    return nullptr;
}

}  // namespace Kelvane::Orvo
