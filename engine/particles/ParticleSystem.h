#pragma once
#include <vector>

#include "engine/particles/ParticleLook.h"
#include "engine/render/Renderer.h"

namespace engine {

enum class ParticleArea { Ball, Rim, Box };        // filled, only the edge of its ground, a block
enum class ParticleSource { Object, Trail, End };  // born at the object, along the way of the particles above, or where those end

// One of many. Places and speeds are those of the world, or of the object when the particles follow it.
struct Particle {
    Vector3 position, velocity;
    Vector3 axis;           // a solid one turns about it, as seen by the camera
    float turn, spin;       // radians, and how many a second
    float age, life, size;  // seconds; units
    Color color;
    uint32_t seed;
};

// Each particle takes a value between the two; a template may write one number for both.
struct ParticleRange {
    REFLECTED;
    float least = 0, most = 0;
};

// How the painter gets a particle.
struct ParticleInstance {
    Vector3 place;
    float size;
    Vector3 axis;  // of a soft one: how far it is drawn out, and which way
    float turn;
    uint32_t color;
    uint8_t look, glow, unused[2];
};

// Gives out particles in a burst, a stream or both:
//
//     Fountain + ParticleSystem look=Drop rate=60 speed=14,18 spread=12 gravity=30 life=1,1.3 across=0.6,1 colors=#62bdf5;#cdeffb
//       foam + ParticleSystem look=Puff source=End burst=1 across=1 growth=0.4,1 fade=#fff;#fff0
//
// Two numbers are the least and the most. Systems below belong to it: they start, stop and go together. In a scene particles stay in the
// world when the object moves on; on an interface they are drawn in its order and units, and belong to their element.
class ParticleSystem final : public Renderer {
    REFLECTED;

public:
    // ---- All of these count for the systems below, too.
    void Play();   // from the beginning; what lives goes on
    void Stop();   // gives out no more
    void Clear();  // takes away what lives
    // It comes from wider ground by these factors, with as many more at once.
    void Widen(const Vector3& by);
    // Something is still to come, or lives.
    bool IsPlaying() const;

    float PlaybackTime() const { return time; }
    bool Loops() const { return loops; }
    void SetLoops(bool on) { loops = on; }
    float Duration() const { return duration; }
    void SetRate(float perSecond) { rate = perSecond; }
    void SetColors(std::vector<Color> each) { colors = std::move(each); }

    // What lives now, to be read and changed.
    std::vector<Particle>& Living() { return living; }
    const std::vector<Particle>& Living() const { return living; }

    Box WorldBox() const override;
    bool IsParticles() const override { return true; }
    ParticleLook Look() const { return look; }
    void Gather(std::vector<ParticleInstance>& instances) const;

    static const std::vector<ParticleSystem*>& All();  // in space, that are active and enabled

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;

private:
    // When one was born, and from which other one.
    struct Birth {
        float age = 0;
        const ParticleSystem* above = nullptr;
        const Particle* from = nullptr;
    };
    void AddGraphic();
    void Begin();
    void Move(float step);
    void GiveOut(float step);
    void GiveOutBesideParent(float step);
    void Add(const Birth& birth);
    void Include(const Particle& particle);  // into the box of all
    bool IsOver() const;
    bool LivesInObject() const;
    std::vector<ParticleSystem*> Whole() const;

    ParticleLook look = ParticleLook::Puff;
    // ---- How many
    int burst = 0;
    float rate = 0;  // a second
    float delay = 0, duration = 1;
    bool loops = false, playsAtOnce = true;
    bool passes = false;  // its object goes when all is over
    int most = 1000;      // at the same time
    // ---- Where from, and how fast
    ParticleSource source = ParticleSource::Object;
    ParticleArea shape = ParticleArea::Ball;
    Vector3 area{0, 0, 0};  // from the middle to the sides
    Vector3 direction{0, 1, 0};
    float spread = 0;             // degrees to all sides of it
    ParticleRange speed;          // that way
    ParticleRange outward;        // away from the middle
    float inherits = 0;           // share of the speed of the one it comes from
    bool follows = false;         // moves with the object
    float gravity = 0, drag = 0;  // units and shares of the speed, a second
    float sway = 0;               // to and fro, as paper falls
    float bounce = 0;             // share of the speed that the object's ground gives back; 0: there is none
    // ---- How it looks
    ParticleRange life{1, 1}, across{1, 1};  // seconds, units
    std::vector<float> growth;               // multiplied with it, in even steps of the life
    std::vector<Color> colors;               // each takes one of them, or that of the one it comes from
    std::vector<Color> fade;                 // multiplied with that, in the same way
    ParticleRange spin;                      // degrees a second
    bool tumbles = false;                    // about any axis; else a solid one turns about the upright one, and starts facing the camera
    float stretch = 0;                       // a soft one is drawn out along its way of so many seconds
    float glow = 0;                          // shines by itself, and adds as much of its light to what is behind it

    std::vector<Particle> living, ended;
    Box reach;
    float time = 0, nextBurst = 0, owed = 0;
    bool isGiving = false;
};

}  // namespace engine
