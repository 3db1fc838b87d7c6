/*
 * Loads resources by a path and an optional fallback path, over several frames or at once, and
 * then looks them up again without a new request. A maker registered in SetUp stands for the
 * templates, so that the tests decide which paths exist.
 */
#include "game/Core/PreloadRequest.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/PeepModels.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class PreloadRequestTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        // Only paths that end in "There" yield a template; every other "Preloaded" path fails.
        engine::Template::RegisterMaker("Preloaded", [](std::string_view path, engine::SceneObject&) { return path.ends_with("There"); });
    }
    // Flushing is tried until it reports the end, which comes for a failed load as well.
    bool Finish(PreloadRequest& request) {
        request.LoadAsync();
        return PassUntil([&] { return request.TryFlushing(); }, 5);
    }
};

TEST_F(PreloadRequestTest, TheFallbackIsFoundUnderBothPathsAfterwards) {
    PreloadRequest request("Preloaded/Missing", "Preloaded/There");
    ASSERT_TRUE(Finish(request));
    EXPECT_TRUE(request.Success());
    const auto found = PreloadRequest::TryLoad("Preloaded/Missing");
    EXPECT_TRUE(found);
    EXPECT_EQ(found, PreloadRequest::TryLoad("Preloaded/There"));
}

TEST_F(PreloadRequestTest, EndsWithNothingWhereNoPathHasATemplate) {
    PreloadRequest request("Preloaded/Missing", "Preloaded/Lost");
    ASSERT_TRUE(Finish(request));
    EXPECT_FALSE(request.Success());
    EXPECT_FALSE(request.LoadNow());
    // An earlier failure under the same first path doesn't keep a request with a good fallback
    // from loading.
    EXPECT_TRUE(PreloadRequest("Preloaded/Missing", "Preloaded/There").LoadNow());
}

TEST_F(PreloadRequestTest, LoadsOtherKindsToo) {
    PreloadRequest request = PreloadRequest::Of<DemoPeepVariations>("Peeps/DemoPeepVariations");
    ASSERT_TRUE(Finish(request));
    EXPECT_TRUE(request.Success());
    EXPECT_TRUE(PreloadRequest::TryLoad<DemoPeepVariations>("Peeps/DemoPeepVariations"));
    // A lookup without a type asks for a template, so the same path finds nothing.
    EXPECT_FALSE(PreloadRequest::TryLoad("Peeps/DemoPeepVariations")) << "it is no template";
}

}  // namespace
}  // namespace Kelvane::Orvo
