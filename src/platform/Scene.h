#pragma once

#include "platform/Keys.h"
#include "platform/Routine.h"

#include <memory>
#include <vector>

class Scene;

/// A part of the game that lives by frames: a screen, the turn driver, the builder of a new game. The scene calls its
/// steps, in the order in which they stand here.
class Component {
public:
    Component() = default;
    Component(const Component&) = delete;
    Component& operator=(const Component&) = delete;
    virtual ~Component();

    bool active() const { return active_; }

    /// Shows or hides it in the running scene, with all steps that belong to that, before this returns.
    void setActive(bool active);

protected:
    virtual void whenCreated() {}       ///< once, when it is first shown
    virtual void whenShown() {}         ///< each time
    virtual void beforeFirstFrame() {}  ///< once
    virtual void everyFrame(double /*seconds*/) {}
    virtual void whenHidden() {}  ///< each time

    /// Whether it needs every frame now, even if the player does nothing and nothing is seen to change.
    virtual bool busy() const { return false; }

    /// Runs a routine that ends with the next wait once the component is hidden.
    void start(Routine routine);

private:
    friend class Scene;

    bool active_ = false;
    bool created_ = false;
    bool hadFrame_ = false;
};

/// Gives the components their steps. `frame` is the only clock of the game: the app calls it for each picture while
/// anything goes on and once a second otherwise, a test as often as it likes.
class Scene {
public:
    Scene();
    ~Scene();
    Scene(const Scene&) = delete;
    Scene& operator=(const Scene&) = delete;

    /// The one scene there is.
    static Scene& running();

    void frame(double seconds);

    /// How long nothing will happen by itself: 0 while a component is busy, else until the first routine goes on.
    double secondsOfRest() const;

    /// Seconds since the scene began.
    double time() const { return time_; }

    /// Runs a routine that no component ends.
    void start(Routine routine) { start(std::move(routine), nullptr); }

    Keys keys;

private:
    friend class Component;

    struct Running {
        Routine routine;
        Component* owner;  // null: none
        long startedInFrame;
        bool ended = false;

        void step(double seconds);
    };

    void start(Routine routine, Component* owner);
    void endRoutinesOf(const Component& owner);
    void leave(Component& component);

    std::vector<Component*> components_;  // null: has left
    std::vector<std::unique_ptr<Running>> routines_;
    double time_ = 0;
    long frame_ = 0;
};
