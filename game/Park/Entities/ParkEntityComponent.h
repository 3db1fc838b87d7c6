#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class AudioSource;
class Renderer;
class Template;
struct Ray;
}  // namespace engine

namespace Kelvane::Orvo {

class ColorCustomizableComponent;
class FireworkEmitters;
class ParkEntity;
class ParkEntityEffects;
class ParkEntityGuides;
class PreloadRequest;

// The model of an entity, how it moves and sounds. It sits on the entity's scene object, beside its colours, effects and guides, and goes
// with it. It tells the bricks that time has passed.
class ParkEntityComponent final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    static constexpr double SECONDS_BETWEEN_CHECKS = 3;
    static constexpr const char* TAG_PARK_ENTITY_EXTRA = "ParkEntityExtra";  // what shows only while the ride runs
    static constexpr const char* TAG_PROP_LIGHT_VFX = "PropLightVFX";        // what shows only at night

    // Makes the entity's scene object, with its icon marker, and loads its model within the call. A missing one is reported and tried again
    // every ten seconds, behind a box of its size. `onFirstAttempt` hears the outcome of the first attempt, whatever it is.
    static void LoadAndGetParkEntityObjectFromTemplate(ParkEntity& entity, bool isNewEntity, engine::Callback<ParkEntity&> onFirstAttempt);
    // The model of a card or skin, also for who reads ahead.
    static PreloadRequest CreatePreloadRequest(const std::string& assetName);
    bool IsModelLoaded() const { return model.Get() != nullptr; }
    std::optional<float> HitBy(const engine::Ray& ray) const;  // where it meets the model, as so many lengths of its direction

    // The skin's model in place of the one now, which stays when there is no such skin. Empty: the card's own.
    void ApplySkin(const std::string& skinId);
    void ApplyRotation();  // the entity's
    // What turns with the entity: its model, and a coaster's track.
    engine::SceneObject& GetVisualComponentsParent() const { return *visualComponentsParent; }
    // Something was added to the model or taken from it: it takes the entity's colours and lights.
    void ReloadRendererReferences();

    void SetAnimationEnabled(bool animationEnabled);  // with its sounds
    void SetExtrasInRideEnabled(bool extrasEnabled, bool shouldAffectLights);
    void PlaySoundOnPeeps();  // only near the middle of the screen

    // All come with the entity's scene object.
    ColorCustomizableComponent& Colors() const { return *colors; }
    ParkEntityEffects& Effects() const { return *effects; }
    ParkEntityGuides& Guides() const { return *guides; }
    FireworkEmitters* Fireworks() const { return fireworks.Get(); }  // none for other entities

    ParkEntity* GetParkEntity() const { return entity.Get(); }
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // night falls, or ends

protected:
    void OnEnabled() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    engine::Task<> TryAgain();
    bool LoadModel(bool isNewEntity);  // false, with nothing changed, when there is none
    void Install(const engine::Template& modelTemplate, bool isNewEntity);
    void ShowPlaceholder();

    engine::Ref<ParkEntity> entity;
    engine::Ref<engine::SceneObject> visualComponentsParent, model, boxPlaceholder;
    engine::Ref<ColorCustomizableComponent> colors;
    engine::Ref<ParkEntityEffects> effects;
    engine::Ref<ParkEntityGuides> guides;
    engine::Ref<FireworkEmitters> fireworks;
    std::vector<engine::Ref<engine::Renderer>> renderers;
    std::vector<engine::Ref<engine::AudioSource>> sounds;
    engine::TaskHandle retry;
    double nextCheck = 0;  // in seconds of the game
};

}  // namespace Kelvane::Orvo
