/*
 * Looks a page up among the text resources and opens its address.
 */
#include "device/WebPages.h"

#include "engine/Log.h"
#include "engine/platform/Application.h"
#include "engine/resources/Resources.h"

bool WebPages::IsKnown(const std::string& name) { return Resources::Has<TextFile>("WebPages/" + name); }

void WebPages::Open(const std::string& name) {
  if (!IsKnown(name)) return Log::Info("No address is configured for the page \"{}\"", name);
  const std::string& text = Resources::Load<TextFile>("WebPages/" + name)->text;
  // Takes the text up to the first space or line end; without one, find_first_of gives npos and
  // substr takes it all.
  Application::OpenWebAddress(text.substr(0, text.find_first_of(" \r\n")));
}
