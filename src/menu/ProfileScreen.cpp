#include "menu/ProfileScreen.h"

#include "engine/Log.h"

void ProfileScreen::OpenProfile() { NotBuilt("MenuInterface::OpenProfile"); }

void ProfileScreen::ResizeProfileButtons() { NotBuilt("MenuInterface::ResizeProfileButtons"); }

void ProfileScreen::ProfileFinishedOpening() { NotBuilt("MenuInterface::ProfileFinishedOpening"); }

void ProfileScreen::OpenFacebookArmory() { NotBuilt("MenuInterface::OpenFacebookArmory"); }
