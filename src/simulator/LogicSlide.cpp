/*
 * Answers touches, releases and bolt events on the slide by giving NotBuilt the member's name.
 * Neither the object hit nor the requested slide position is looked at.
 */
#include "simulator/LogicSlide.h"

#include <cstdlib>

#include "engine/Log.h"
#include "engine/object/Operations.h"

void LogicSlide::FirstFrame() { NotBuilt("LogicSlide::FirstFrame"); }

void LogicSlide::HandleDown(const std::string&) { NotBuilt("LogicSlide::HandleDown"); }

Routine LogicSlide::HandleRelease() {
  NotBuilt("LogicSlide::HandleRelease");
  // Makes this a coroutine, unlike HandleSlideRelease, which is done when it returns.
  co_return;
}

void LogicSlide::HandleSlideRelease() { NotBuilt("LogicSlide::HandleSlideRelease"); }

void LogicSlide::ForceSlidePosition(SlidePosition) { NotBuilt("LogicSlide::ForceSlidePosition"); }

void LogicSlide::OnBoltExtend() { NotBuilt("LogicSlide::OnBoltExtend"); }

void LogicSlide::OnBoltReturn() { NotBuilt("LogicSlide::OnBoltReturn"); }

void LogicSlide::OnReloadComplete() { NotBuilt("LogicSlide::OnReloadComplete"); }

OPERATIONS(LogicSlide, OnReloadComplete)
