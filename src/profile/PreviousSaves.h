// Brings over the save files of an earlier edition.
#pragma once

// Each file takes its place among the save files, and the original is kept in "BackedUp/". Does nothing where
// an earlier edition had no place of its own. False when a file has to wait for the next start.
bool MovePreviousSaves();
