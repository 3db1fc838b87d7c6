#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "engine/resources/TemplateBuilder.h"
#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo::Gallery {

// Draws screens whose code is yet to come with sample values on a phone and on a long one, in three languages,
// to be looked at in build/pictures.
class GalleryTest : public EngineTest {
protected:
    void SetUp() override {}
    void TearDown() override;

    // A picture for each phone, and for each language on the first, once what moves has come to rest.
    void Draw(const std::string& name, const std::function<void()>& show);

    engine::SceneObject& Show(const std::string& name);
    void Dim();

    static void Translate(engine::SceneObject& label, const std::string& key);

    engine::Ref<engine::SceneObject> canvas;

private:
    void Open(engine::Vector2 screen);

    const engine::Template::Translator usual = engine::TemplateBuilder::translator;
};

}  // namespace Kelvane::Orvo::Gallery
