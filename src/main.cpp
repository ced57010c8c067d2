#include "engine/Log.h"

int main() { Log::Info("Brassmoor"); }
