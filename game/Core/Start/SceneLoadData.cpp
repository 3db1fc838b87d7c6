/*
 * Fills a list of lower-case scene names from the assets on first use, and checks names from data
 * against it.
 */
#include "game/Core/Start/SceneLoadData.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"

namespace Kelvane::Orvo {

const SceneLoadData& SceneLoadData::Instance() {
    static engine::PerRun<SceneLoadData> instance;
    // The name ends at the first dot: "Hub.a.b" gives "hub". An empty list is asked for again at
    // the next call.
    if (instance->scenes.empty())
        for (const std::string& file : engine::Assets::List("Scenes"))
            instance->scenes.push_back(engine::ToLower(file.substr(0, file.find('.'))));
    return *instance;
}

bool SceneLoadData::ValidateScene(std::string_view scene) const {
    const std::string wanted = engine::ToLower(scene);
    // A part is enough: "Park" fits "waterpark". An empty name fits as soon as there is one scene.
    return std::ranges::any_of(scenes, [&](const std::string& name) { return name.find(wanted) != std::string::npos; });
}

}  // namespace Kelvane::Orvo
