#include "NewGame.h"
#include "Rehearsal.h"
#include "platform/Machine.h"
#include "screens/GameRun.h"

#include <gtest/gtest.h>

#include <csignal>
#include <deque>
#include <iostream>
#include <random>
#include <set>
#include <sstream>

extern "C" [[gnu::weak]] void __sanitizer_set_death_callback(void (*callback)());

namespace {

std::deque<std::string> lastSteps;

void tellLastSteps()
{
    std::cerr << "The monkey's last steps:\n";
    for (const std::string& step : lastSteps) std::cerr << "  " << step << '\n';
}

/// Plays without a plan: presses buttons, keys and rows, types and waits.
class Monkey {
public:
    explicit Monkey(unsigned seed) : chance_(seed) {}

    void step()
    {
        if (below(120) == 0) jump();
        const Screen& screen = *run_.screens.current();
        if (visited_.insert(screen.name()).second || below(300) == 0) {
            expectWayBack();
        } else if (below(12) == 0) {
            constexpr std::array kKeys{Key::Escape, Key::A, Key::C, Key::F1, Key::H, Key::S, Key::Plus};
            press(kKeys[below(kKeys.size())]);
        } else {
            touch();
        }
        frame();
    }

    const std::set<ScreenName>& visited() const { return visited_; }

private:
    std::size_t below(std::size_t end) { return chance_() % end; }

    void note(const std::string& what)
    {
        lastSteps.push_back(std::string(toString(run_.screens.current()->name())) + ": " + what);
        if (lastSteps.size() > 30) lastSteps.pop_front();
    }

    void frame()
    {
        run_.scene.frame(0.05);
        ASSERT_TRUE(run_.screens.current()->active());
    }

    void press(Key key)
    {
        note("key " + std::to_string(static_cast<int>(key)));
        run_.scene.keys.press(key);
        run_.scene.keys.release(key);
    }

    /// Some screens lie behind long ways, so each has its turn.
    void jump()
    {
        do {
            jumped_ = (jumped_ + 1) % static_cast<int>(ScreenName::Count);
        } while (!Screens::isKnown(static_cast<ScreenName>(jumped_)));
        const auto to = static_cast<ScreenName>(jumped_);
        if (to == ScreenName::Loading) return;
        note("jumps to " + std::string(toString(to)));
        standin::rehearse(to, online_);
        if (Screens::makerOf(to).prepare) Screens::makerOf(to).prepare();
        switchScreen(to);
    }

    /// At most three presses of Escape lead away from every screen, once its work is done.
    void expectWayBack()
    {
        const ScreenName from = run_.screens.current()->name();
        for (int i = 0; i < 200 && run_.screens.current()->name() == from; ++i) {
            if (i < 3 || i % 50 == 0) press(Key::Escape);
            frame();
        }
        ASSERT_NE(run_.screens.current()->name(), from) << toString(from) << " has no way back";
    }

    void touch()
    {
        const Widgets widgets = run_.screens.current()->widgets();
        const NamedWidget& named = widgets[below(widgets.size())];
        note(named.name);
        std::visit([this](auto* widget) { use(*widget); }, named.widget);
    }

    void use(const Text&) {}
    void use(const Image&) {}
    void use(const Button& button) { button.click(); }
    void use(const Switch& item) { item.onClick.run(); }
    void use(Slider& slider)
    {
        if (slider.onChange)
            slider.change(slider.low + (slider.high - slider.low) * static_cast<double>(below(101)) / 100);
    }
    void use(InputField& field)
    {
        constexpr std::array kTexts{
            "", "0", "-1", "12", "999999999999999999999", "bra", "a,b;c\"d'e", "\xd8\xb3\xd9\x84\xd8\xa7\xd9\x85"};
        field.type(kTexts[below(kTexts.size())]);
    }
    void use(const RowList& list)
    {
        if (list.rows.empty() || !list.visible) return;
        const std::size_t index = below(list.rows.size());
        lastSteps.back() += " row " + std::to_string(index) + " " + list.rows[index].text;
        if (below(3) == 0 && !list.rows[index].action.empty())
            list.act(index);
        else
            list.pick(index);
    }
    template <class W>
    void use(std::vector<W>& widgets)
    {
        if (!widgets.empty()) use(widgets[below(widgets.size())]);
    }

    std::mt19937 chance_;
    std::set<ScreenName> visited_{ScreenName::Loading};
    int jumped_ = 0;
    std::optional<standin::Rehearsal> online_;
    GameRun run_;
};

}  // namespace

/// CORVANTH_MONKEY="seed steps" plays another round.
TEST(Monkey, FindsNoScreenThatBreaksOrHoldsIt)
{
    unsigned seed = 7;
    int steps = 200'000;
    if (const char* other = std::getenv("CORVANTH_MONKEY")) std::istringstream(other) >> seed >> steps;
    if (__sanitizer_set_death_callback) __sanitizer_set_death_callback(tellLastSteps);
    std::signal(SIGABRT, [](int) { tellLastSteps(); });  // an assert that failed

    machine() = Machine{};
    newGame();
    lastSteps = {"seed " + std::to_string(seed)};
    Monkey monkey(seed);
    for (int i = 0; i < steps && !HasFatalFailure(); ++i) {
        SCOPED_TRACE("step " + std::to_string(i) + " of seed " + std::to_string(seed));
        try {
            monkey.step();
        } catch (const std::exception& problem) {
            FAIL() << problem.what();
        }
    }
    if (HasFatalFailure()) tellLastSteps();

    for (int i = 1; i < static_cast<int>(ScreenName::Count); ++i) {
        const auto screen = static_cast<ScreenName>(i);
        EXPECT_TRUE(!Screens::isKnown(screen) || monkey.visited().contains(screen))
            << toString(screen) << " was never seen";
    }
}
