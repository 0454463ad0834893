/*
 * Runs the components and routines of the one scene. `frame` first steps the components that were
 * active when it began, then the routines started in earlier frames, and only then frees what has
 * ended or left. Until that point entries are marked or nulled, never erased, because any step may
 * show, hide or destroy components and start routines.
 */
#include "platform/Scene.h"

#include <algorithm>
#include <cassert>

namespace {

Scene* theScene = nullptr;

}  // namespace

Component::~Component()
{
    // A component may outlive the scene, and then has nothing to leave.
    if (theScene) theScene->leave(*this);
}

void Component::setActive(bool active)
{
    if (active == active_) return;
    active_ = active;
    Scene& scene = Scene::running();
    if (active) {
        // A hidden component keeps its place, so the order is that of first showing.
        if (std::ranges::find(scene.components_, this) == scene.components_.end()) {
            scene.components_.push_back(this);
        }
        if (!std::exchange(created_, true)) whenCreated();
        // `whenCreated` may have hidden it again.
        if (active_) whenShown();
    } else {
        scene.endRoutinesOf(*this);
        whenHidden();
    }
}

void Component::start(Routine routine) { Scene::running().start(std::move(routine), this); }

Scene::Scene()
{
    assert(!theScene && "there is one scene at a time");
    theScene = this;
}

Scene::~Scene() { theScene = nullptr; }

Scene& Scene::running()
{
    assert(theScene && "no scene");
    return *theScene;
}

void Scene::frame(double seconds)
{
    ++frame_;
    time_ += seconds;

    // Components that are shown during this frame have their first one next time; the lists may grow meanwhile.
    const std::size_t components = components_.size();
    std::vector<bool> active(components);
    for (std::size_t i = 0; i < components; ++i) active[i] = components_[i] && components_[i]->active();
    for (std::size_t i = 0; i < components; ++i) {
        // Asked again here, since an earlier component may have hidden or destroyed this one.
        if (!active[i] || !components_[i] || !components_[i]->active()) continue;
        if (!std::exchange(components_[i]->hadFrame_, true)) components_[i]->beforeFirstFrame();
        if (components_[i] && components_[i]->active()) components_[i]->everyFrame(seconds);
    }

    const std::size_t routines = routines_.size();
    for (std::size_t i = 0; i < routines; ++i) {
        // Each `Running` has its own allocation, so this reference holds when a step starts
        // routines and the vector grows.
        Running& running = *routines_[i];
        // A routine started in this frame has already had its first step; these seconds passed
        // before it began to wait.
        if (running.ended || running.startedInFrame == frame_) continue;
        running.step(seconds);
    }
    std::erase_if(routines_, [](const auto& running) { return running->ended; });
    std::erase(components_, nullptr);
    keys.useUpPresses();
}

double Scene::secondsOfRest() const
{
    // A shown component still owed its first frame counts as busy.
    const auto busy = [](const Component* one) { return one && one->active() && (!one->hadFrame_ || one->busy()); };
    if (std::ranges::any_of(components_, busy)) return 0;
    double rest = kForEver;
    for (const auto& running : routines_) {
        if (!running->ended) rest = std::min(rest, running->routine.secondsOfRest());
    }
    return rest;
}

void Scene::start(Routine routine, Component* owner)
{
    // It is known before its first step, which may hide its owner.
    routines_.push_back(std::make_unique<Running>(Running{std::move(routine), owner, frame_}));
    routines_.back()->step(0);
}

void Scene::Running::step(double seconds)
{
    try {
        if (routine.step(seconds)) ended = true;
    } catch (...) {
        // A routine that threw must not be resumed, so it is marked before the exception goes on
        // to the caller.
        ended = true;
        throw;
    }
}

void Scene::endRoutinesOf(const Component& owner)
{
    // One of them may be the caller, so they are only marked here and freed at the end of the frame.
    for (const auto& running : routines_) running->ended |= running->owner == &owner;
}

void Scene::leave(Component& component)
{
    endRoutinesOf(component);
    // Nulling keeps the indexes valid that `frame` may be counting through.
    std::ranges::replace(components_, &component, nullptr);
}
