/*
 * Runs composite nodes over leaves with fixed results, and checks both which children ran and what
 * the node made of them. Each leaf adds its letter to the context, so the order of the run can be
 * compared as a string.
 */
#include "game/AI/BehaviorTree.h"

#include <gtest/gtest.h>

#include <string>

using namespace Kelvane::Orvo;

namespace {

using Status = BehaviorTreeStatus;
using Mode = BehaviorTreeCompositeMode;

struct Runs final : BehaviorTreeContext {
    std::string order;  // a letter for each leaf that was run
};
template <Status STATUS>
Status Leaf(Runs& runs) {
    // The status is the index into the letters, so the enum has to count Undefined, Running,
    // Succeeded, Failed from 0; in another order the strings below would no longer fit.
    runs.order += "URSF"[static_cast<int>(STATUS)];
    return STATUS;
}
constexpr Status (*U)(Runs&) = &Leaf<Status::Undefined>;
constexpr Status (*R)(Runs&) = &Leaf<Status::Running>;
constexpr Status (*S)(Runs&) = &Leaf<Status::Succeeded>;
constexpr Status (*F)(Runs&) = &Leaf<Status::Failed>;

}  // namespace

TEST(BehaviorTree, StopsAtTheChildThatDecides) {
    // In a selector F and U decide nothing and S does, so {F, U, S, F} stops at "FUS". R stops a
    // sequence but not a selector, which runs both of {R, R} and fails.
    const struct {
        Mode mode;
        std::vector<Status (*)(Runs&)> children;
        const char* runs;
        Status result;
    } cases[] = {
        {Mode::Sequence, {}, "", Status::Succeeded},
        {Mode::Selector, {}, "", Status::Succeeded},
        {Mode::Sequence, {S, U, S}, "SUS", Status::Succeeded},
        {Mode::Sequence, {S, R, S}, "SR", Status::Running},
        {Mode::Sequence, {F, S}, "F", Status::Failed},
        {Mode::Selector, {R, R}, "RR", Status::Failed},
        {Mode::Selector, {F, U, S, F}, "FUS", Status::Succeeded},
    };
    for (const auto& c : cases) {
        BehaviorTreeCompositeNode node(c.mode);
        for (const auto child : c.children) node.AddChild(child);
        for (int again = 0; again < 2; ++again) {  // from the first child on each time
            // New for each run, so the second string isn't added to the first.
            Runs runs;
            node.Execute(runs);
            EXPECT_EQ(runs.order, c.runs);
            EXPECT_EQ(node.Status(), c.result) << c.runs;
        }
    }
}
