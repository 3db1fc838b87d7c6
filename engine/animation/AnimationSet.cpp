/*
 * Reads animation sets from text and works out the values of their curves. Each line is cut into
 * words and sorted by its indentation and first word. An unindented line speaks of the whole set
 * or begins a state, while an indented one adds to the state begun last, and a curve to that
 * state's last track. Only after the last line are the targets of the ways checked, since a way
 * may name a state further down. Assets reaches the reader through the registration for ".anim".
 */
#include "engine/animation/AnimationSet.h"

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/Object.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"

namespace engine {
namespace {

std::vector<std::string> Words(std::string_view line) {
    // Several spaces in a row leave empty words between them, which are dropped, so indentation
    // and alignment do not matter here.
    std::vector<std::string> words = Split(line.substr(0, line.find('#')), " ");
    std::erase_if(words, [](const std::string& word) { return Trim(word).empty(); });
    for (std::string& word : words) word = Trim(word);
    return words;
}

// "0.2:1.15" or "0.8:0,40,0"; one number counts for all three axes.
bool ReadKey(const std::string& word, AnimationCurve& curve) {
    const size_t colon = word.find(':');
    if (colon == word.npos) return false;
    const auto time = ParseNumber<float>(std::string_view(word).substr(0, colon));
    const std::vector<std::string> parts = Split(std::string_view(word).substr(colon + 1), ",");
    if (!time || (parts.size() != 1 && parts.size() != 3)) return false;
    Vector3 value;
    for (int i = 0; i < 3; ++i) {
        const auto number = ParseNumber<float>(parts[parts.size() == 1 ? 0 : static_cast<size_t>(i)]);
        if (!number) return false;
        value[i] = *number;
    }
    // Keys must come in order, as At searches them from the front. Two at the same time are
    // allowed and make a jump, because At goes on from the later of them.
    if (!curve.keys.empty() && curve.keys.back().time > *time) return false;
    curve.keys.push_back({*time, value});
    return true;
}

// "when Paused Rest", "when !Paused Idle" or "when Status=2 Far".
bool ReadWay(const std::vector<std::string>& words, std::vector<AnimationWay>& ways, AnimationSet& set) {
    if (words.size() != 3) return false;
    AnimationWay way{.isTurnedRound = words[1].starts_with('!'), .state = words[2]};
    // The flag serves as the number of characters to skip: "!Status=2" loses its "!" and splits
    // into "Status" and "2". Without a "=", the way keeps its default value, so "Paused" means
    // Paused=1.
    const std::vector<std::string> condition = Split(std::string_view(words[1]).substr(way.isTurnedRound), "=");
    way.parameter = condition[0];
    if (condition.size() == 2) {
        const auto value = ParseNumber<int32_t>(condition[1]);
        if (!value) return false;
        way.value = *value;
    }
    if (way.parameter.empty() || condition.size() > 2) return false;
    // A parameter that only a way mentions is listed as well, so Animator::HasParameter knows it
    // without a "parameters" line.
    if (std::ranges::find(set.parameters, way.parameter) == set.parameters.end()) set.parameters.push_back(way.parameter);
    ways.push_back(std::move(way));
    return true;
}

// `words` must not be empty. False makes Read give up the whole set, so what a bad line has
// already added does no harm.
bool ReadLine(const std::vector<std::string>& words, bool isIndented, AnimationSet& set) {
    if (!isIndented) {
        if (words[0] == "when") return ReadWay(words, set.ways, set);
        if (words[0] == "parameters") {
            set.parameters.insert(set.parameters.end(), words.begin() + 1, words.end());
            return true;
        }
        const auto length = words.size() == 2 ? ParseNumber<float>(words[1]) : std::nullopt;
        if (length) set.states.push_back({.name = words[0], .length = *length});
        return length.has_value();
    }
    if (set.states.empty() || words.size() < 2) return false;
    AnimationState& state = set.states.back();
    if (words[0] == "next") {
        state.next = words[1];
        return words.size() == 2;
    }
    if (words[0] == "when") return ReadWay(words, state.ways, set);
    if (words[0] == "at") {
        const auto time = words.size() == 3 ? ParseNumber<float>(words[1]) : std::nullopt;
        if (time) state.events.push_back({*time, words[2]});
        return time.has_value();
    }
    if (words[0] == "of") {
        // The new track is now the last one, so the curves that follow go to this child until
        // another "of" or the next state.
        state.tracks.push_back({.child = words[1]});
        return words.size() == 2;
    }
    // There is always a last track, because a state starts out with one for the object itself.
    AnimationTrack& track = state.tracks.back();
    AnimationCurve* const curve = words[0] == "move"    ? &track.move
                                  : words[0] == "turn"  ? &track.turn
                                  : words[0] == "scale" ? &track.scale
                                  : words[0] == "alpha" ? &track.alpha
                                                        : nullptr;
    // A second line of the same kind in a track adds to the same curve, so its keys must not be
    // earlier than those before. An unknown first word leaves no curve and fails.
    return curve && std::all_of(words.begin() + 1, words.end(), [&](const std::string& word) { return ReadKey(word, *curve); });
}

const bool registered = Assets::Register<AnimationSet>(
    ".anim", [](std::string_view path, std::string bytes) -> std::shared_ptr<Asset> { return AnimationSet::Read(path, bytes); });

}  // namespace

// The curve needs at least one key; Animator::Show asks for that before it calls this.
Vector3 AnimationCurve::At(float time) const {
    const auto after = std::find_if(keys.begin(), keys.end(), [=](const Key& key) { return key.time > time; });
    if (after == keys.begin()) return keys.front().value;
    const Key& before = after[-1];
    if (after == keys.end()) return before.value;
    // Never divides by zero: `after` is later than `time`, and `before` is not.
    const float share = (time - before.time) / (after->time - before.time);
    // Eases in and out of each key. Between 0:0 and 0.2:1.15, the time 0.05 is a share of 0.25,
    // which becomes 0.0625 * 2.5 = 0.156 and gives about 0.18.
    return Lerp(before.value, after->value, share * share * (3 - 2 * share));
}

// The result points into `states`, so it holds only while the set lives and its states are not
// changed. Of two states with one name, the first is found.
const AnimationState* AnimationSet::Find(std::string_view name) const {
    const auto found = std::find_if(states.begin(), states.end(), [=](const AnimationState& state) { return state.name == name; });
    return found != states.end() ? &*found : nullptr;
}

std::shared_ptr<AnimationSet> AnimationSet::Read(std::string_view path, std::string_view text) {
    auto set = Make<AnimationSet>();
    int number = 0;
    for (const std::string& line : Split(text, "\n")) {
        ++number;
        const std::vector<std::string> words = Words(line);
        // Only a space at the front counts as indentation. The line has a front, since it gave at
        // least one word.
        if (words.empty() || ReadLine(words, line.front() == ' ', *set)) continue;
        LogError("animation " + std::string(path) + ", line " + ToText(number) + " can't be read: " + line);
        return nullptr;
    }
    std::vector<AnimationWay> ways = set->ways;
    for (const AnimationState& state : set->states) ways.insert(ways.end(), state.ways.begin(), state.ways.end());
    for (const AnimationWay& way : ways) {
        // Only ways are checked here. An unknown `next` is reported by Animator::Step when the
        // state comes to its end.
        if (set->Find(way.state)) continue;
        LogError("animation " + std::string(path) + " has no state " + way.state + ", where " + way.parameter + " leads");
        return nullptr;
    }
    // Animator::CallEvents stops at the first event that is not due, so they must be in order. The
    // stable sort keeps events of the same time as they were written.
    for (AnimationState& state : set->states)
        std::stable_sort(state.events.begin(), state.events.end(), [](const auto& a, const auto& b) { return a.time < b.time; });
    return set;
}

}  // namespace engine
