#pragma once
// The one kind of stored callback, and the list of them. Main thread only.
#include <cstring>
#include <functional>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/Object.h"

namespace engine {

// A callback names its owner first, {this, &ShopView::OnBought} or {this, [=] {...}}, and falls silent when the owner goes.
// Only plain functions and lambdas without captures do without an owner. It may be cleared or replaced while it runs.
// Two are equal when they call the same operation of the same object; a lambda with captures equals only its own copies.
template <class... A>
class Callback {
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <class T, class Operation>
    requires std::is_member_function_pointer_v<Operation> && std::is_invocable_v<Operation, T*, A...> Callback(T* owner,
                                                                                                               Operation operation)
        : body(std::make_shared<Body>(Body{Ref<const Object>(owner), owner, {}, sizeof operation, [owner, operation](A... a) {
                                               (void)(owner->*operation)(static_cast<A&&>(a)...);
                                           }})) {
        static_assert(sizeof operation <= sizeof body->key);
        std::memcpy(body->key, &operation, sizeof operation);
    }
    template <class T, class F>
    requires(!std::is_member_function_pointer_v<F> && std::is_invocable_v<F, A...>) Callback(T* owner, F f)
        : body(std::make_shared<Body>(Body{Ref<const Object>(owner), owner, {}, 0, std::move(f)})) {}
    template <class T, class Operation>
    requires std::is_constructible_v<Callback, T*, Operation> Callback(Found<T> owner, Operation operation)
        : Callback(&*owner, std::move(operation)) {}
    template <class F>
    requires std::is_convertible_v<F, void (*)(A...)> Callback(F f) {
        if constexpr (std::is_pointer_v<F>)
            if (!f) return;
        void (*const function)(A...) = f;
        body = std::make_shared<Body>(Body{{}, nullptr, {}, sizeof function, function});
        std::memcpy(body->key, &function, sizeof function);
    }

    // Answers whether anybody heard it. What the callee throws goes on to the caller.
    bool operator()(A... a) const {
        const auto keep = body;  // whatever the call does to its holder, the closure stays until it has returned
        if (!keep || !keep->Answers()) return false;
        keep->call(static_cast<A&&>(a)...);
        return true;
    }
    explicit operator bool() const { return body && body->Answers(); }

    bool operator==(const Callback& o) const {
        if (body == o.body) return true;
        return body && o.body && body->keySize && body->keySize == o.body->keySize && body->object == o.body->object &&
               std::memcmp(body->key, o.body->key, body->keySize) == 0;
    }

private:
    struct Body {
        Ref<const Object> owner;
        const void* object;  // none: a plain function, which nobody owns
        alignas(8) unsigned char key[16];
        unsigned keySize;
        std::function<void(A...)> call;
        bool Answers() const { return !object || owner; }
    };
    std::shared_ptr<Body> body;
};

// Callbacks called in the order they were added. While it runs, who left is skipped and who came is heard from the next run on.
template <class... A>
class CallbackList {
public:
    void Add(Callback<A...> callback) {
        if (callback) entries.push_back(std::make_shared<Entry>(Entry{std::move(callback), true}));
    }
    // Takes away the last one added that equals `callback`.
    void Remove(const Callback<A...>& callback) {
        for (size_t i = entries.size(); i-- > 0;)
            if (entries[i]->callback == callback) {
                entries[i]->listed = false;
                entries.erase(entries.begin() + static_cast<std::ptrdiff_t>(i));
                return;
            }
    }
    void Clear() {
        for (const auto& e : entries) e->listed = false;
        entries.clear();
    }
    bool Empty() const { return entries.empty(); }
    size_t Size() const { return entries.size(); }

    // One that throws is logged and ends alone; the others are heard. Answers whether anybody heard it.
    bool operator()(A... a) const {
        const auto heard = entries;
        bool any = false, areAllThere = true;
        for (const auto& e : heard) {
            if (e->listed) Guarded("a callback", [&] { any |= e->callback(a...); });
            areAllThere &= static_cast<bool>(e->callback);
        }
        if (!areAllThere) std::erase_if(entries, [](const auto& e) { return !e->callback; });  // their owners have gone
        return any;
    }

private:
    struct Entry {
        Callback<A...> callback;
        bool listed;
    };
    mutable std::vector<std::shared_ptr<Entry>> entries;
};

// The callback that hears a T, or nothing at all where T is void.
template <class T>
struct CallbackForType {
    using Type = Callback<T>;
};
template <>
struct CallbackForType<void> {
    using Type = Callback<>;
};
template <class T>
using CallbackFor = typename CallbackForType<T>::Type;

}  // namespace engine
