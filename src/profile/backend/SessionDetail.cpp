#include "profile/backend/SessionDetail.h"

#include "engine/platform/Files.h"
#include "profile/Hash.h"

// The machine's own id is not meant for others' eyes.
std::string SessionDetail::DeviceID() {
  const std::optional<std::string> machine = Files::Read("/etc/machine-id");
  return machine ? Hash::Md5Sum("Brassmoor " + *machine) : "";
}
