/*
 * Gives out particles for effects in a scene or on an interface, moves them and hands them on to
 * be drawn. Each update first ages and moves what lives, keeping what has just ended in a list of
 * its own, and then adds newborns by a schedule or beside the particles of the system on the
 * parent object. That is why the ended ones stay listed until the next update. Play, Stop, Clear
 * and Widen pass through the whole family of systems below. Gather turns what lives into
 * instances, and a box that grows with each particle tells where they are.
 */
#include "engine/particles/ParticleSystem.h"

#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/core/Random.h"
#include "engine/particles/ParticleGraphic.h"
#include "engine/particles/ParticlePainter.h"
#include "engine/render/Material.h"
#include "engine/render/Painter.h"

namespace engine {

REFLECT(ParticleRange, least, most)
REFLECT(ParticleSystem, look, burst, rate, delay, duration, loops, playsAtOnce, passes, most, source, shape, area, direction, spread, speed,
        outward, inherits, follows, gravity, drag, sway, bounce, life, across, growth, colors, fade, spin, tumbles, stretch, glow)
REFLECT_BASE(ParticleSystem, Renderer)

namespace {

PerRun<std::vector<ParticleSystem*>> systems;
// Their own, so that what is seen changes nothing in the game.
PerRun<Random> dice{Random(5)};

constexpr float TURN = 6.2831853f;

float Between(const ParticleRange& range) { return range.least + (range.most - range.least) * dice->FloatValue(); }

Vector3 AnyDirection() {
    // Equal slices of a ball's height have equal surface, so an even height and an even angle
    // favour no direction. Two even angles would crowd the poles.
    const float up = Between({-1, 1}), angle = Between({0, TURN}), out = std::sqrt(1 - up * up);
    return {out * std::cos(angle), up, out * std::sin(angle)};
}

Vector3 PlaceIn(ParticleArea shape, const Vector3& area) {
    if (area == Vector3(0, 0, 0)) return area;
    if (shape == ParticleArea::Box) return Vector3(Between({-1, 1}), Between({-1, 1}), Between({-1, 1})) * area;
    // The cube root fills the ball evenly: half the radius holds an eighth of the volume, and
    // 0.125 gives just 0.5. Without it they would crowd the middle.
    if (shape == ParticleArea::Ball) return AnyDirection() * std::cbrt(dice->FloatValue()) * area;
    const float angle = Between({0, TURN});
    return Vector3(std::cos(angle), Between({-1, 1}), std::sin(angle)) * area;
}

// The value in a list that stands for a whole life.
template <class T>
T ValueAt(const std::vector<T>& steps, float share, const T& otherwise) {
    if (steps.empty()) return otherwise;
    const float at = share * static_cast<float>(steps.size() - 1);
    const auto step = static_cast<size_t>(at);
    // Steps of 0.4 and 1 at a share of 0.5 give 0.4 + 0.6 * 0.5 = 0.7. A newborn can already be
    // older than its life, so a share of 1 or more takes the last step instead of reading past the
    // end.
    return step + 1 < steps.size() ? steps[step] + (steps[step + 1] - steps[step]) * (at - static_cast<float>(step)) : steps.back();
}

}  // namespace

const std::vector<ParticleSystem*>& ParticleSystem::All() { return *systems; }

void ParticleSystem::OnEnabled() {
    if (Rect()) {
        // Disabling leaves the graphic in place, so enabling again must not add a second one.
        if (!Host().Get<ParticleGraphic>()) AddGraphic();
    } else {
        systems->push_back(this);
        ParticlePainter::Begin();
    }
    if (playsAtOnce) Begin();
}

void ParticleSystem::AddGraphic() {
    auto& graphic = Host().Add<ParticleGraphic>();
    if (glow <= 0 || IsSolid(look)) return;
    const auto light = Make<Material>();
    light->glow = glow;
    graphic.SetMaterial(light);
}

void ParticleSystem::OnDisabled() {
    std::erase(*systems, this);
    isGiving = false;
    living.clear();
    ended.clear();
}

std::vector<ParticleSystem*> ParticleSystem::Whole() const { return Host().GetAllBelow<ParticleSystem>(Inactive::Include); }

void ParticleSystem::Play() {
    for (ParticleSystem* system : Whole()) system->Begin();
}

// Those that live on others' particles end with them: a rocket on its way still bursts.
void ParticleSystem::Stop() {
    for (ParticleSystem* system : Whole())
        if (system->source == ParticleSource::Object) system->isGiving = false;
}

void ParticleSystem::Clear() {
    for (ParticleSystem* system : Whole()) {
        system->living.clear();
        system->ended.clear();
    }
}

void ParticleSystem::Widen(const Vector3& by) {
    for (ParticleSystem* system : Whole()) {
        system->area *= by;
        system->burst = RoundToInteger(static_cast<float>(system->burst) * (by.x + by.z) / 2);
    }
}

bool ParticleSystem::IsPlaying() const {
    return std::ranges::any_of(Whole(), [](const ParticleSystem* system) { return !system->IsOver(); });
}

// What ended in this frame may still bring forth others.
bool ParticleSystem::IsOver() const { return living.empty() && ended.empty() && (!isGiving || source != ParticleSource::Object); }

bool ParticleSystem::LivesInObject() const { return follows || Rect(); }

void ParticleSystem::Begin() {
    // Play reaches inactive systems too; they must not start until they are enabled.
    if (!IsActiveAndEnabled()) return;
    isGiving = true;
    time = owed = 0;
    nextBurst = delay;
}

void ParticleSystem::OnUpdate() {
    const float step = std::min(Clock::DeltaTime(), 0.25f);  // after a long break they go on where they were
    // Before anything is born: newborns already get their age and way within this frame and would
    // otherwise move twice.
    Move(step);
    if (isGiving) source == ParticleSource::Object ? GiveOut(step) : GiveOutBesideParent(step);
    if (passes && !IsPlaying()) Host().Destroy();
}

void ParticleSystem::GiveOut(float step) {
    const float before = time, end = loops ? HUGE_VALF : delay + duration;
    time += step;
    // A burst is born as old as it is late: due at 0.1 and reached at 0.25, its particles start
    // 0.15 old. Without loops the next one is infinitely far off. The least gap of 0.01 keeps a
    // looping duration of 0 from never leaving this loop.
    for (; nextBurst <= time; nextBurst += loops ? std::max(duration, 0.01f) : HUGE_VALF)
        for (int i = 0; i < burst; ++i) Add({time - nextBurst});
    // Only the part of the step between delay and end counts. With a delay of 0.1 and a rate of
    // 10, a first step of 0.25 owes 1.5: one is born now, and the half is carried over, so low
    // rates work at any frame rate.
    owed += rate * std::max(std::min(time, end) - std::max(before, delay), 0.f);
    // Random ages within the step keep a stream from coming out in clumps, one for each frame.
    for (; owed >= 1; --owed) Add({step * dice->FloatValue()});
    if (time >= end) isGiving = false;
}

void ParticleSystem::GiveOutBesideParent(float step) {
    // Only the object directly above is asked; without a system there, nothing is born.
    const ParticleSystem* const above = Host().Parent() ? Host().Parent()->Get<ParticleSystem>() : nullptr;
    if (!above) return;
    time += step;
    if (source == ParticleSource::End) {
        for (const Particle& particle : above->ended)
            for (int i = 0; i < burst; ++i) Add({0, above, &particle});
        return;
    }
    // The rate holds for each particle above, but they share what is owed. At 0.6 each, the first
    // of three gives none, the second reaches 1.2 and gives one, and the third goes on from 0.2 to
    // 0.8. No newborn is older than the particle it comes from, or it would start before that
    // one's own beginning.
    for (const Particle& particle : above->living)
        for (owed += rate * step; owed >= 1; --owed) Add({std::min(step, particle.age) * dice->FloatValue(), above, &particle});
}

void ParticleSystem::Add(const Birth& birth) {
    // Above the limit a newborn is dropped, not put off: the callers have already counted it.
    if (living.size() >= static_cast<size_t>(std::max(most, 0))) return;
    Particle& particle = living.emplace_back();
    particle.seed = static_cast<uint32_t>(dice->Next() >> 32);
    particle.age = birth.age;
    // Never 0, since Gather divides by it.
    particle.life = std::max(Between(life), 0.01f);
    particle.size = Between(across);
    particle.spin = glm::radians(Between(spin)) * (tumbles && particle.seed % 2 ? -1.f : 1.f);
    particle.axis = tumbles ? AnyDirection() : UP;
    // What is lit from above stays nearly upright.
    particle.turn = tumbles || !IsSolid(look) ? Between({0, TURN}) * (look == ParticleLook::Puff ? 0.1f : 1) : 0;
    if (!colors.empty())
        particle.color = colors[particle.seed / 2 % colors.size()];
    else
        particle.color = birth.from ? birth.from->color : Color::WHITE;

    const Vector3 place = PlaceIn(shape, area);
    // Evenly over the part of a ball that the spread leaves open.
    const float up = Between({std::cos(glm::radians(spread)), 1}), aside = std::sqrt(1 - up * up), angle = Between({0, TURN});
    const Vector3 way = RotationBetween(UP, direction) * Vector3(aside * std::cos(angle), up, aside * std::sin(angle));
    particle.position = place;
    particle.velocity = way * Between(speed) + Normalized(place) * Between(outward);
    if (!LivesInObject()) {
        const Matrix4& toWorld = Host().LocalToWorld();
        // One that comes from another takes only the turned and scaled offset here, as the place
        // of that other is added below.
        particle.position = Vector3(toWorld * Vector4(place, birth.from ? 0 : 1));
        particle.velocity = Vector3(toWorld * Vector4(particle.velocity, 0));
        particle.size *= glm::length(Vector3(toWorld[0]));
    }
    if (birth.from) {
        // Back to where the other one was when this one was born.
        Vector3 from = birth.from->position - birth.from->velocity * birth.age;
        if (birth.above->LivesInObject()) from = birth.above->Host().PointToWorld(from);
        particle.position += LivesInObject() ? Host().PointToLocal(from) : from;
        particle.velocity += birth.from->velocity * inherits;
    }
    particle.position += particle.velocity * birth.age;
    // The box may be left over from earlier particles or turned inside out by Move, so the first
    // one starts it anew.
    if (living.size() == 1) reach = {particle.position, particle.position};
    Include(particle);
}

void ParticleSystem::Include(const Particle& particle) {
    reach.min = glm::min(reach.min, particle.position - particle.size);
    reach.max = glm::max(reach.max, particle.position + particle.size);
}

void ParticleSystem::Move(float step) {
    ended.clear();
    if (living.empty()) return;
    // The exponential makes drag independent of the frame rate: two steps of 0.1 keep as much
    // speed as one of 0.2.
    const float kept = std::exp(-drag * step), fall = gravity * step;
    const float ground = LivesInObject() ? 0 : Host().Position().y;
    reach = {Vector3(HUGE_VALF), Vector3(-HUGE_VALF)};
    size_t count = 0;
    // They keep their order: clear ones would flicker otherwise.
    for (Particle& particle : living) {
        particle.age += step;
        if (particle.age >= particle.life) {
            ended.push_back(particle);
            continue;
        }
        const Vector3 before = particle.velocity;
        particle.velocity *= kept;
        particle.velocity.y -= fall;
        // The mean of the old and new speed, so that falls hardly differ between long and short
        // steps.
        particle.position += (before + particle.velocity) * (step / 2);
        particle.turn += particle.spin * step;
        if (sway > 0) {
            const float beat = particle.age * 3 + static_cast<float>(particle.seed % 64);
            particle.position += Vector3(std::sin(beat), 0, std::cos(beat * 0.8f)) * (sway * step);
        }
        // Only what falls is thrown back; one already rising would be pushed down again. At a
        // bounce of 0.5 a speed of (10, -8, 0) becomes (7, 4, 0).
        if (const float height = ground + particle.size / 2; bounce > 0 && particle.position.y < height && particle.velocity.y < 0) {
            particle.position.y = height;
            particle.velocity *= Vector3(0.7f, -bounce, 0.7f);
        }
        Include(particle);
        // Survivors close the gaps in place: when the second of three ends, the third takes its
        // slot. The count never passes the one being read, so nothing unread is overwritten.
        if (&living[count] != &particle) living[count] = particle;
        ++count;
    }
    living.resize(count);
}

Box ParticleSystem::WorldBox() const {
    // With nothing alive the box may be inside out or out of date, so the object's place stands
    // in.
    if (living.empty()) return {Host().Position(), Host().Position()};
    return follows ? reach.Transformed(Host().LocalToWorld()) : reach;
}

void ParticleSystem::Gather(std::vector<ParticleInstance>& instances) const {
    const size_t first = instances.size();
    // Adds behind what other systems have put there. The pointer below holds because the list does
    // not grow again.
    instances.resize(first + living.size());
    ParticleInstance* instance = instances.data() + first;
    const Matrix4* const toWorld = follows && !Rect() ? &Host().LocalToWorld() : nullptr;
    const float scale = toWorld ? glm::length(Vector3((*toWorld)[0])) : 1;
    const auto shine = static_cast<uint8_t>(std::clamp(glow, 0.f, 1.f) * 255);
    for (const Particle& particle : living) {
        const float share = particle.age / particle.life;
        instance->place = toWorld ? Vector3(*toWorld * Vector4(particle.position, 1)) : particle.position;
        instance->size = particle.size * scale * ValueAt(growth, share, 1.f);
        instance->axis = IsSolid(look) ? particle.axis : particle.velocity * stretch;
        instance->turn = particle.turn;
        instance->color = PackColor(particle.color * color * ValueAt(fade, share, Color::WHITE));
        instance->look = static_cast<uint8_t>(look);
        instance->glow = shine;
        ++instance;
    }
}

}  // namespace engine

REFLECT_ENUM(engine::ParticleLook, Puff, Glow, Spark, Ring, Drop, Star, Coin, Ticket, Heart, Confetti, Streamer, Note)
REFLECT_ENUM(engine::ParticleArea, Ball, Rim, Box)
REFLECT_ENUM(engine::ParticleSource, Object, Trail, End)
