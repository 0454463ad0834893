/*
 * Flips the spoken labels on or off and tells whether one of their keys went down in the running
 * scene.
 */
#include "screens/shell/ScreenReaderSwitch.h"

#include "localisation/Text.h"
#include "platform/Machine.h"
#include "platform/Scene.h"

void switchScreenReader()
{
    ScreenReader& reader = *machine().reader;
    reader.setOn(!reader.on());
    // Only switching on sets a first text; after switching off there is nothing to announce.
    if (reader.on()) reader.first = shown(labelled(Node::new_update39, Node::on));
}

bool screenReaderKeyPressed()
{
    const Keys& keys = Scene::running().keys;
    return keys.wentDown(Key::A) || keys.wentDown(Key::F1);
}
