#include "platform/Scene.h"

#include <algorithm>
#include <cassert>

namespace {

Scene* theScene = nullptr;

}  // namespace

Component::~Component()
{
    if (theScene) theScene->leave(*this);
}

void Component::setActive(bool active)
{
    if (active == component_active) return;
    component_active = active;
    Scene& scene = Scene::running();
    if (active) {
        if (std::ranges::find(scene.scene_components, this) == scene.scene_components.end()) {
            scene.scene_components.push_back(this);
        }
        if (!std::exchange(component_created, true)) whenCreated();
        if (component_active) whenShown();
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
    ++scene_frame;
    scene_time += seconds;

    // Components that are shown during this frame have their first one next time; the lists may grow meanwhile.
    const std::size_t components = scene_components.size();
    std::vector<bool> active(components);
    for (std::size_t i = 0; i < components; ++i) active[i] = scene_components[i] && scene_components[i]->active();
    for (std::size_t i = 0; i < components; ++i) {
        if (!active[i] || !scene_components[i] || !scene_components[i]->active()) continue;
        if (!std::exchange(scene_components[i]->component_hadFrame, true)) scene_components[i]->beforeFirstFrame();
        if (scene_components[i] && scene_components[i]->active()) scene_components[i]->everyFrame(seconds);
    }

    const std::size_t routines = scene_routines.size();
    for (std::size_t i = 0; i < routines; ++i) {
        Running& running = *scene_routines[i];
        if (running.ended || running.startedInFrame == scene_frame) continue;
        if (running.routine.step(seconds)) running.ended = true;
    }
    std::erase_if(scene_routines, [](const auto& running) { return running->ended; });
    std::erase(scene_components, nullptr);
    keys.useUpPresses();
}

void Scene::start(Routine routine, Component* owner)
{
    if (routine.step(0)) return;
    scene_routines.push_back(std::make_unique<Running>(Running{std::move(routine), owner, scene_frame}));
}

void Scene::endRoutinesOf(const Component& owner)
{
    // One of them may be the caller, so they are only marked here and freed at the end of the frame.
    for (const auto& running : scene_routines) running->ended |= running->owner == &owner;
}

void Scene::leave(Component& component)
{
    endRoutinesOf(component);
    std::ranges::replace(scene_components, &component, nullptr);
}
