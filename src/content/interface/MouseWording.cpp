/*
 * Gives Wording a table that pairs texts written for touch with texts for a mouse or keyboard.
 * Some pairs hold whole sentences, others just a few words that many sentences share. Register
 * must run before Wording is asked for a text that needs them.
 */
#include "content/interface/MouseWording.h"

#include "engine/ui/Wording.h"

namespace {

// The first text of a pair has to match the touch wording letter for letter. "Tap the reload
// button again" stands before "Tap the", with which it also begins, so that a search from the top
// meets the special pair first.
constexpr Wording Words[] = {
    // On the range
    {"Drag your finger near this area to look around.", "Move the mouse to look around."},
    {"Hit this button to fire the weapon.", "Press the left mouse button to fire."},
    {"There are other control schemes in the options menu that you can try out at any time.",
     "You can set how fast the mouse turns in the options menu at any time."},
    {"You can tap here at any time to reload manually.", "You can press R at any time to reload manually."},
    {"Tap the reload button again", "Press R again"},
    {"Aim down the sights at this distance.",
     "Aim down the sights at this distance. The right mouse button raises the weapon."},
    {"Slide down towards the trigger in one smooth motion to hold your breath.",
     "Keep the left Shift key pressed to hold your breath."},
    {"STICK SENSITIVITY", "MOUSE SENSITIVITY"},

    // At the weapon
    {"Shake to reload.", "Press R to reload."},
    {"You can pinch, zoom, pan, and orbit to see all angles of the weapon.",
     "Drag to see all angles of the weapon. Click the right mouse button to zoom, and then drag with Shift "
     "held to pan."},

    {"and pinch to come closer", "and click the right mouse button to come closer"},

    // Anywhere
    {"Tap here", "Click here"},
    {"Tap the", "Click the"},
    {"Tap to", "Click to"},
    {"Tap 'Next'", "Click 'Next'"},
    {"Tap 'Back'", "Click 'Back'"},
    {"Tap back", "Click back"},
    {"Tap upgrades", "Click upgrades"},
    {"Tap Allied", "Click Allied"},
    {"Tapping", "Clicking"},
    {"TAP TO ", "CLICK TO "},
};

}  // namespace

void MouseWording::Register() { Wording::all = Words; }
