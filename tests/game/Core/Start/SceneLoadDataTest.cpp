/*
 * Checks that scene names which come from data are validated: known ones pass, "parkhub" in small
 * letters too, and an invented one fails.
 */
#include "game/Core/Start/SceneLoadData.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class SceneLoadDataTest : public EngineTest {};

TEST_F(SceneLoadDataTest, KnowsTheScenesWhoseNamesComeFromData) {
    for (const char* known : {"Park", "parkhub", "Start"}) EXPECT_TRUE(SceneLoadData::Instance().ValidateScene(known)) << known;
    EXPECT_FALSE(SceneLoadData::Instance().ValidateScene("Park_Nowhere"));
}

}  // namespace
}  // namespace Kelvane::Orvo
