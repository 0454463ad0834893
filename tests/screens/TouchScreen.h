#pragma once

#include "NewGame.h"
#include "platform/Machine.h"
#include "screens/GameRun.h"
#include "state/SaveManager.h"

#include <gtest/gtest.h>

/// Touches the real screens as a player does, by the words on them.
class TouchScreen : public testing::Test {
protected:
    TouchScreen()
    {
        machine() = Machine{};
        SaveManager::PlayerSettings().login = 20;
        for (int name = 0; name < static_cast<int>(ScreenName::Count); ++name)
            flagsOf(static_cast<ScreenName>(name)) = {};
    }

    ScreenName now() const { return screens.current()->name(); }

    /// Shows a screen as if it came from elsewhere, also the one that is up.
    void open(ScreenName name)
    {
        if (screens.current()) screens.current()->setActive(false);
        switchScreen(name);
    }

    void frames(int count = 1)
    {
        while (count-- > 0) scene.frame(0.016);
    }

    void press(Key key)
    {
        scene.keys.press(key);
        frames();
        scene.keys.release(key);
    }

    /// A button, choice or row with these words.
    void click(const std::string& words)
    {
        if (const auto click = find(words))
            click();
        else
            ADD_FAILURE() << '"' << words << "\" is not on " << toString(now());
    }

    /// The same, and what follows of itself.
    void touch(const std::string& words)
    {
        click(words);
        frames(2);
    }

    /// Into the field of a form or pop-up.
    void type(const std::string& words)
    {
        for (const NamedWidget& named : screens.current()->widgets()) {
            if (auto* const* fields = std::get_if<std::vector<InputField>*>(&named.widget);
                fields && !(*fields)->empty())
                (*fields)->front().type(words);
        }
    }

    bool isThere(const std::string& words) { return static_cast<bool>(find(words)); }

    /// All that the screen says, a line for each widget and row.
    std::string said()
    {
        std::string all;
        for (const NamedWidget& named : screens.current()->widgets()) {
            if (Text* const* text = std::get_if<Text*>(&named.widget)) all += (*text)->text + '\n';
            if (RowList* const* list = std::get_if<RowList*>(&named.widget)) {
                for (const Row& row : (*list)->rows) {
                    all += row.text + ' ' + row.detail;
                    for (const Figure& figure : row.figures) all += ' ' + figure.label + ' ' + figure.value;
                    all += '\n';
                }
            }
        }
        return all;
    }

    bool says(const std::string& words) { return said().find(words) != std::string::npos; }

    /// The one that is up, as the kind that it is.
    template <class Kind>
    Kind& screen()
    {
        return dynamic_cast<Kind&>(*screens.current());
    }

    CV_Handler& game = *CV_Handler::Instance;
    GameRun run;
    Scene& scene = run.scene;
    Screens& screens = run.screens;

private:
    std::function<void()> find(const std::string& words)
    {
        for (const NamedWidget& named : screens.current()->widgets()) {
            if (Button* const* button = std::get_if<Button*>(&named.widget)) {
                if ((*button)->visible && (*button)->possible && (*button)->text == words)
                    return [button = *button] { button->click(); };
            }
            if (RowList* const* list = std::get_if<RowList*>(&named.widget)) {
                const std::vector<Row>& rows = (*list)->rows;
                for (std::size_t place = 0; place < rows.size(); ++place) {
                    if (rows[place].text == words) return [list = *list, place] { list->pick(place); };
                    if (rows[place].action == words) return [list = *list, place] { list->act(place); };
                }
            }
        }
        return {};
    }
};
