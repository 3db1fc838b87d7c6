#pragma once
// Object lifetime: Ref is the one weak handle, Make the one way to make a shared object. Main thread only.
#include <memory>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

namespace engine {

// Thrown when something is asked of an empty Ref or Found. The engine catches it at its borders, where one notice, callback or task ends
// alone.
struct Missing : std::logic_error {
    explicit Missing(const std::type_info& type);  // of what was asked, or of a pointer to it
};

// One small block for each object that is referred to weakly; it outlives the object as long as a Ref looks at it.
struct Life {
    unsigned refs = 1;
    bool gone = false;
};

// The base of everything that has callbacks or is referred to weakly.
class Object : public std::enable_shared_from_this<Object> {
public:
    Object() = default;
    Object(const Object&) : enable_shared_from_this() {}
    Object& operator=(const Object&) { return *this; }
    virtual ~Object();

    Life* GetLife() const;
    // From here on every Ref reads as none, although the memory stays until the end of the frame.
    void Leave() const;
    bool HasLeft() const { return left; }

private:
    mutable Life* life = nullptr;
    mutable bool left = false;
};

// What was looked for, for the length of a call: a plain pointer, but asking something of none throws Missing.
template <class T>
class Found {
public:
    Found(T* o) : object(o) {}
    operator T*() const { return object; }
    T& operator*() const {
        if (!object) throw Missing(typeid(T*));
        return *object;
    }
    T* operator->() const { return &**this; }

private:
    T* object;
};

// A weak handle to a scene object, a component or any shared object, also through an interface. Test it after every wait.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* o) : object(o), life(o ? LifeOf(o) : nullptr) { Take(); }
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(Found<U> o) : Ref(static_cast<T*>(o)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const std::shared_ptr<U>& o) : Ref(static_cast<T*>(o.get())) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& o) : object(o.object), life(o.life) { Take(); }
    Ref(const Ref& o) : object(o.object), life(o.life) { Take(); }
    Ref(Ref&& o) noexcept : object(std::exchange(o.object, nullptr)), life(std::exchange(o.life, nullptr)) {}
    Ref& operator=(Ref o) noexcept {
        std::swap(object, o.object);
        std::swap(life, o.life);
        return *this;
    }
    ~Ref() {
        if (life && --life->refs == 0) delete life;
    }

    T* Get() const { return life && !life->gone ? object : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T& operator*() const {
        if (T* o = Get()) return *o;
        throw Missing(typeid(T*));  // T itself may only be declared here
    }
    T* operator->() const { return &**this; }
    bool operator==(const Ref& o) const { return Get() == o.Get(); }
    bool operator==(const T* o) const { return Get() == o; }
    bool operator==(std::nullptr_t) const { return Get() == nullptr; }

private:
    template <class U>
    friend class Ref;

    static Life* LifeOf(const std::remove_const_t<T>* o) {
        if constexpr (std::is_base_of_v<Object, T>)
            return static_cast<const Object*>(o)->GetLife();
        else
            return dynamic_cast<const Object&>(*o).GetLife();
    }
    void Take() {
        if (life) ++life->refs;
    }

    T* object = nullptr;
    Life* life = nullptr;
};

// The name of a class as people write it, for the log.
std::string ReadableName(const std::type_info& type);

// What has left waits here for the end of the frame, so that nothing is freed inside a call.
void Retire(void (*free)(void*), void* object);
void FreeRetired();

// Makes a shared object. What its last holder lets go reads as none in every Ref at once and is freed at the end of the frame.
template <class T, class... A>
std::shared_ptr<T> Make(A&&... a) {
    return std::shared_ptr<T>(new T(std::forward<A>(a)...), [](T* o) {
        static_cast<const Object*>(o)->Leave();
        Retire([](void* p) { delete static_cast<T*>(p); }, o);
    });
}

// The shared holder of an object that was made by Make, from inside its own code.
template <class T>
std::shared_ptr<T> Shared(T* self) {
    return std::static_pointer_cast<T>(self->shared_from_this());
}

}  // namespace engine
