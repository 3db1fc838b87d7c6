#pragma once
#include <memory>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CeremonyView;
struct CeremonyRequest;

// What all ceremonies of cards have in common: the park behind goes dark and comes back, a tap hurries on, and the end is told once, also
// when the scene goes first. Each has a template of its own in "Ceremony/".
class CardCeremony : public engine::Component {
public:
    REFLECTED;
    void Begin(std::shared_ptr<CeremonyRequest> whatToShow, CeremonyView& host);
    void UI_Close();

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnDestroyed() override;

    virtual engine::Task<> Play() = 0;  // when it ends the ceremony closes
    virtual bool MayClose() { return true; }
    virtual void OnClosed() {}  // the park is back, its end was told and the next ceremony may begin

    // Both end early with a tap. The latter takes no time once a tap has come and `WaitForClickCallback` was not called since.
    engine::Task<> WaitForClickCallback(float atMostSeconds = 1e9f);
    engine::Task<> Pause(float seconds);
    bool IsHurried() const { return isHurried; }
    void Shake(float strength);  // all that is on the stage, in units

    std::shared_ptr<CeremonyRequest> request;
    engine::Label* title = nullptr;
    engine::Button* okButton = nullptr;
    engine::Button* skipButton = nullptr;
    engine::SceneObject* webstoreMarker = nullptr;  // tells that all this was bought there

private:
    engine::Task<> PlayAndClose();
    void OnSingleTouchEndedHandler(engine::Vector2) { isHurried = true; }

    engine::Ref<CeremonyView> view;
    bool isHurried = false, isClosed = false;
};

}  // namespace Kelvane::Orvo
