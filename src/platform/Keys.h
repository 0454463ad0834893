#pragma once

#include <bitset>
#include <cstddef>

enum class Key { Escape, F1, A, C, H, S, Plus, Minus, Count };

/// The keys of the game. The app reports them, a screen asks for them in its frame step.
class Keys {
public:
    void press(Key key)
    {
        held_.set(index(key));
        wentDown_.set(index(key));
    }
    void release(Key key) { held_.reset(index(key)); }

    bool wentDown(Key key) const { return wentDown_.test(index(key)); }
    bool held(Key key) const { return held_.test(index(key)); }

    /// A press counts in one frame, and for one screen only.
    void useUpPresses() { wentDown_.reset(); }

private:
    static std::size_t index(Key key) { return static_cast<std::size_t>(key); }

    std::bitset<static_cast<std::size_t>(Key::Count)> held_;
    std::bitset<static_cast<std::size_t>(Key::Count)> wentDown_;
};
