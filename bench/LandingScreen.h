// The whole game as players meet it, for what can only be measured in it.
#pragma once

#include <functional>

#include "catalogue/Catalogue.h"
#include "content/Content.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/object/Scenes.h"
#include "screens/TabBar.h"
#include "state/GameFlow.h"

constexpr double FrameLength = 1.0 / 60;

inline void PlayUntil(const std::function<bool()>& happened) {
  while (!happened()) Loop::Frame(FrameLength);
}

inline void ReachTheLandingScreen() {
  Log::ShowOnTerminal(false);
  BuildCatalogue();
  Content::Register();
  Scenes::Load(Content::FirstScene);
  PlayUntil([] {
    const auto bar = Menu<TabBar>();
    return bar && bar->tabBarShowing && Scenes::Present() == "Menu" && !GameFlow::isLoading;
  });
}
