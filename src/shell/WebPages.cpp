/*
 * Looks up web addresses in text resources by page name, and opens them.
 */
#include "shell/WebPages.h"

#include "engine/Log.h"
#include "engine/platform/Application.h"
#include "engine/resources/Resources.h"

bool WebPages::IsKnown(const std::string& name) {
  return bool(Resources::Load<TextFile>("WebPages/" + name));
}

void WebPages::Open(const std::string& name) {
  const auto address = Resources::Load<TextFile>("WebPages/" + name);
  if (!address) return Log::Info("No address is configured for the page \"{}\"", name);
  // Cuts at the first space or line end; where there is none, the whole text is taken.
  Application::OpenWebAddress(address->text.substr(0, address->text.find_first_of(" \r\n")));
}
