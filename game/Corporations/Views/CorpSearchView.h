#pragma once
#include <string>
#include <vector>

#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class CorpRow;
class RowList;

// Corporations to join. Those that the player can't join by their park's value are not shown,
// and those that take invited players only by name.
class CorpSearchView final : public CorpView {
public:
    REFLECTED;
    // What is looked for: a name, or else a level near which the members are, or below it where nobody is.
    struct Query {
        std::string name;
        int32_t playerLevel = 0;
        bool operator==(const Query&) const = default;
    };
    static void Show();                                  // near the player's own level
    void UpdateView(const engine::Data& data) override;  // a Query
    void UI_OpenFilter();
    void UI_CloseView() override;  // back to the dialog that has led here

private:
    void Search(int32_t playerLevel);
    void ShowFound(const std::vector<CorpSearchData>& found);
    bool IsShown(const CorpSearchData& found) const;
    void Join(CorpRow& row);

    engine::Button* filterButton = nullptr;
    RowList* corporations = nullptr;
    engine::SceneObject* txtEmptySearchResults = nullptr;
    Query query;
};

VIEW_ID(CorpSearchView)

}  // namespace Kelvane::Orvo
