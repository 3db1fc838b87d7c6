/*
 * Keeps the shown rows and a stack of hidden ones. AddRow takes from the stack before it copies
 * the template, and PutLastAside refills it, while Remove and Clear destroy their rows.
 */
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(RowList, item)

void RowList::OnCreated() {
    if (item) item->SetActive(false);
}

engine::SceneObject* RowList::AddRow() {
    if (!item) return nullptr;
    const bool isNew = aside.empty() || !aside.back();
    engine::SceneObject& row =
        isNew ? engine::SceneObject::Copy(*item, item->Parent()) : *aside.back();  // a list that scrolls has it in its content
    // This also drops a reference whose object is gone, which made the copy above necessary.
    if (!aside.empty()) aside.pop_back();
    rows.emplace_back(&row);
    row.SetActive(true);
    return &row;
}

// Needs at least one row; Resize calls it only while there are too many.
void RowList::PutLastAside() {
    if (rows.back()) {
        rows.back()->SetActive(false);
        aside.push_back(rows.back());
    }
    rows.pop_back();
}

void RowList::Remove(const engine::Component& shown) {
    std::erase_if(rows, [&](const engine::Ref<engine::SceneObject>& row) {
        // Rows whose object is gone are erased on the way, whichever row was asked for.
        if (!row || !shown.Host().IsChildOf(*row)) return !row;
        row->Destroy();
        return true;
    });
}

void RowList::Clear() {
    for (const auto& row : rows)
        if (row) row->Destroy();
    rows.clear();
}

}  // namespace Kelvane::Orvo
