// The short names of all weapons but alternate finishes, for tests that go through them one by one.
#pragma once

inline constexpr const char* EveryWeapon[] = {
    "AWSM", "MP5A3",    "TMP",     "M870",    "G36K",  "P90",      "DESERTEAGLE", "G18",       "M9",
    "G17",  "Vintorez", "Striker", "FAMASG2", "MP7A1", "AK47",     "PP19",        "M1GARAND",  "M1911",
    "M3",   "PPSH41",   "M1891",   "M1918A2", "M1897", "BrenMkII", "M1928A1",     "STENMKIIS", "Delisle",
    "KSG",  "GalilAce", "P556",    "FRF2",    "M249",  "Vector",   "SCARH",       "460XVR",    "PP2000"};
