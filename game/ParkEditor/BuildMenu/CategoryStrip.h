#pragma once
#include <vector>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardTables.h"

namespace engine {
class ScrollView;
}

namespace Kelvane::Orvo {

class CategoryButton;

// A strip of tabs in the build menu: its categories, the sub-categories of one, or the filters of one of those. The tabs come in one after
// the other, and are used again for other rows.
class CategoryStrip final : public engine::Component {
public:
    REFLECTED;
    using ChosenCallback = engine::Callback<const BuildMenuFilter&, bool>;  // the row, and whether there is no card behind it

    void Initialize(ChosenCallback callback) { onChosen = std::move(callback); }
    // The same rows as before are only highlighted anew, with their badges.
    void Show(std::vector<BuildMenuFilter> rows);
    float GetScrollPosition() const;
    void SetScrollPosition(float position);

private:
    CategoryButton& GetButton(size_t i);
    void Highlight();
    void Choose(size_t i);
    engine::Task<> PopOneByOne();

    CategoryButton* buttonTemplate = nullptr;
    engine::ScrollView* scrollRect = nullptr;  // none: it does not scroll

    std::vector<BuildMenuFilter> rows;
    std::vector<CategoryButton*> buttons;
    ChosenCallback onChosen;
    engine::TaskHandle popping;
};

}  // namespace Kelvane::Orvo
