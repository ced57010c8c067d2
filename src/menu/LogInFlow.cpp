#include "menu/LogInFlow.h"

#include "engine/Log.h"

void LogInFlow::LoginSuccessful(LoginInterface::PreAuth) { NotBuilt("MenuInterface::LoginSuccessful"); }
