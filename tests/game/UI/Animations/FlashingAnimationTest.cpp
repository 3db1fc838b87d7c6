/*
 * Checks that the animation swings a mesh renderer's colour from its own to one of two tints and
 * back, the flag given at the start choosing the tint, and that stopping puts the original colour
 * back for good.
 */
#include "game/UI/Animations/FlashingAnimation.h"

#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Color;
using FlashingAnimationTest = EngineTest;

TEST_F(FlashingAnimationTest, PulsesBetweenItsColourAndTheTint) {
    const Color own{0.2f, 0.4f, 0.6f, 1}, tint{1, 0, 0, 0}, lastTint{0, 1, 0, 0};
    engine::MeshRenderer* renderer = nullptr;
    FlashingAnimation* animation = nullptr;
    engine::SceneObject::Build("Node", nullptr, [&](engine::SceneObject& o) {
        renderer = &o.Add<engine::MeshRenderer>();
        renderer->SetColor(own);
        animation = &o.Add<FlashingAnimation>();
        // The first tint's alpha is 0, so an alpha that is still 1 near the tint shows that alpha
        // is left out of the blend.
        ASSERT_TRUE(engine::ReadRecord(R"({"tintColor":{"r":1,"a":0},"lastNodeTintColor":{"r":0,"g":1,"b":0}})", *animation));
    });
    animation->StopHighlightAnimation();
    EXPECT_EQ(renderer->GetColor(), own);

    // Each way takes half a second.
    const auto comesNear = [&](const Color& target) {
        // Red and green differ by 0.8 + 0.4 = 1.2 between the own colour and the first tint, so
        // less than 0.15 means nearly there.
        return PassUntil([&] { return std::abs(renderer->GetColor().r - target.r) + std::abs(renderer->GetColor().g - target.g) < 0.15f; },
                         0.55);
    };
    animation->StartHighlightAnimation(false);
    EXPECT_TRUE(comesNear(tint));
    EXPECT_EQ(renderer->GetColor().a, 1);
    EXPECT_TRUE(comesNear(own));
    animation->StartHighlightAnimation(true);
    EXPECT_TRUE(comesNear(lastTint));

    animation->StopHighlightAnimation();
    EXPECT_EQ(renderer->GetColor(), own);
    Frames(3);
    EXPECT_EQ(renderer->GetColor(), own);
}

}  // namespace
}  // namespace Kelvane::Orvo
