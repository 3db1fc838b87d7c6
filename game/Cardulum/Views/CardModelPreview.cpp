/*
 * Shows a card's model in place of its still picture. The constructor starts a task that loads the
 * model in the background, builds it on a turntable with its own lamp and camera, and hands the
 * camera's picture to the image. The destructor stops that task and destroys the stage, so the
 * scene lives no longer than the preview.
 */
#include "game/Cardulum/Views/CardModelPreview.h"

#include "engine/core/PerRun.h"
#include "engine/models/BuiltModel.h"
#include "engine/models/Portrait.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/resources/Assets.h"
#include "engine/ui/Image.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/UI/Animations/RotateOverTime.h"

namespace Kelvane::Orvo {
namespace {

constexpr int PIXELS = 512;
constexpr float DEPTH = -20000, DISTANCE = 100;  // far below the park, each beside the one before
constexpr float DEGREES_PER_SECOND = 10;
engine::PerRun<int> previewCount;

}  // namespace

bool CardModelPreview::IsUsedBy(const BaseCardData& card) {
    switch (card.cardType) {
        case CardTypeEnum::FlatRide:
        case CardTypeEnum::Prop:
        case CardTypeEnum::Resto:
        case CardTypeEnum::Shop:
        case CardTypeEnum::Station:
        case CardTypeEnum::Utilities:
        case CardTypeEnum::Cart:
        case CardTypeEnum::Stand:
        case CardTypeEnum::Skin:
            return card.use3DcardRender;
        default:
            return false;
    }
}

CardModelPreview::CardModelPreview(const BaseCardData& card, engine::Image& shownIn) : picture(&shownIn) {
    loading = engine::StartTask(Show(card.identificationName, this));
}
CardModelPreview::~CardModelPreview() {
    loading.Stop();
    if (stage) stage->Destroy();
}

// The card's still picture is there until the model has come.
engine::Task<> CardModelPreview::Show(std::string name, engine::Ref<CardModelPreview> preview) {
    const auto request = engine::Assets::LoadInBackground<engine::Model>("Models/" + name);
    co_await engine::WaitFor(request);
    const auto model = request->Get<engine::Model>();
    // The preview or its image may have gone while the model was loading. Then, as with a model
    // that can't be loaded, no stage is built and the image keeps what it had.
    if (!model || !preview || !preview->picture) co_return;

    engine::SceneObject& stage = engine::SceneObject::Create("CardModelPreview");
    // Noted before anything is built on it, so that the destructor finds the stage.
    preview->stage = &stage;
    // Stages stand 1000 units apart: the first preview of a run is at x = 1000, the second at
    // 2000.
    stage.SetPosition({static_cast<float>(++*previewCount) * DISTANCE * 10, DEPTH, 0});
    engine::SceneObject& turntable = engine::SceneObject::Create("Turntable", &stage);
    model->Build(&turntable).SetLocalEulerAngles({0, model->LooksAhead() ? 180.f : 0, 0});
    turntable.Add<RotateOverTime>().SetParameters({0, 1, 0}, DEGREES_PER_SECOND);

    auto& sun = engine::SceneObject::Create("Sun", &stage).Add<engine::Light>();
    sun.SetEnabled(false);  // it shines for this camera alone
    sun.Host().SetEulerAngles({50, -38, 0});
    auto& camera = engine::SceneObject::Create("Camera", &stage).Add<engine::Camera>();
    camera.target = engine::Make<engine::Picture>(PIXELS, PIXELS);
    camera.light = &sun;
    engine::Portrait::Aim(camera, *model, turntable.LocalToWorld());
    // Moves the camera by 15% of its distance from the stage: 3 units at a distance of 20.
    camera.Host().Translate({0, 0, -0.15f * glm::length(camera.Host().Position() - stage.Position())});  // room to turn
    preview->picture->SetPicture(camera.target);
}

}  // namespace Kelvane::Orvo
