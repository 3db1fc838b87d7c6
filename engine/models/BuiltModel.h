#pragma once
#include <memory>
#include <vector>

#include "engine/models/Model.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// On the root of each object that was built from a model: moves its pieces, and paints them. Copies of the object go on by themselves.
class BuiltModel final : public Component {
    REFLECTED;

public:
    const std::shared_ptr<const Model>& GetModel() const { return model; }

    // How fast its pieces move; 0: they stand still.
    float speed = 1;
    // The moment of its motion, in seconds from the start. Things side by side look livelier at different ones.
    double Time() const { return time; }
    void SetTime(double seconds);

    // 0 main, 1 second, 2 detail.
    void SetPaint(size_t slot, const Color& color);

    // Called by the model, with the objects of its pieces.
    void Take(std::shared_ptr<const Model> model, const std::vector<SceneObject*>& pieces);

protected:
    void OnUpdate() override;

private:
    void Show() const;

    std::shared_ptr<const Model> model;
    std::vector<Ref<SceneObject>> pieces;  // in the model's order
    double time = 0;
};

}  // namespace engine
