#pragma once

#include <bitset>

enum class Key { Escape, F1, A, C, H, S, Plus, Minus, Count };

/// The keys of the game. The app reports them, a screen asks for them in its frame step.
class Keys {
public:
    void press(Key key)
    {
        keys_held.set(index(key));
        keys_wentDown.set(index(key));
    }
    void release(Key key) { keys_held.reset(index(key)); }

    bool wentDown(Key key) const { return keys_wentDown.test(index(key)); }
    bool held(Key key) const { return keys_held.test(index(key)); }

    /// A press counts in one frame, and for one screen only.
    void useUpPresses() { keys_wentDown.reset(); }

private:
    static std::size_t index(Key key) { return static_cast<std::size_t>(key); }

    std::bitset<static_cast<std::size_t>(Key::Count)> keys_held;
    std::bitset<static_cast<std::size_t>(Key::Count)> keys_wentDown;
};
