// try_mounts [NAME...]: mounts everything on each point of the weapons, moves it as a finger can, and names
// what anybody would call wrong: what reaches into the weapon or stands in the way of its parts, covers
// trigger, safety or ejection port, floats, or blocks the view along the sights. Names are those of weapons
// and of items; without any, all are tried. Each line ends as weapon_picture takes it, which shows what is
// meant.
#include <fmt/format.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <cstdlib>
#include <thread>

#include "catalogue/FindWeapon.h"
#include "content/Content.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "engine/platform/Application.h"
#include "engine/resources/Resources.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "state/GameFlow.h"
#include "support/EveryMount.h"
#include "support/EveryWeapon.h"
#include "support/Seating.h"

namespace {

using Names = std::vector<std::string>;

void TryOn(const std::string& name, const Names& items) {
  StorageManager::RemoveAllFiles();
  const Row<Weapon> weapon = FindWeapon(name);
  ActiveEquipment::TakeWeapon(weapon);
  const auto control =
      Instantiate(Resources::LoadTemplate(fmt::format("Guns/{}/SimControl_{}", weapon->packPath, name)));
  for (int i = 0; i < 5; ++i) Loop::Frame(1.0 / 60);
  Seating seating;
  Names known;  // of the item, in other poses
  const auto look = [&](const Ref<SceneObject>& item, const std::string& how, const std::string& clip) {
    if (clip.empty()) known.clear();
    for (const std::string& fault : seating.Of(item)) {
      const std::string kind = fault.substr(0, fault.find_first_of("0123456789"));
      if (std::ranges::count(known, kind) > 0) continue;
      known.push_back(kind);
      fmt::print("{}:{}  {}{}\n", name, how, fault, clip.empty() ? "" : " (" + clip + ")");
    }
  };
  EveryMount(look, [&](const std::string& item) {
    return items.empty() || std::ranges::count(items, item) > 0;
  }).Try();
  DestroyNow(control);
  Loop::Frame(1.0 / 60);
}

}  // namespace

int main(int count, const char* const* arguments) {
  Names weapons = EveryWeapon(), items;
  Content::Register();
  Log::ShowOnTerminal(false);
  Player::SetInstance(Shared<Player>::Make());
  GameFlow::SetGameMode(GameMode::Simulator);
  WeaponRatings::InitialiseCharactericStats(true);
  WeaponRatings::ResetCachedUpgrades();
  Names chosen;
  for (const std::string& word : Names(arguments + 1, arguments + count)) {
    (FindWeapon(word) ? chosen : items).push_back(word);
  }
  if (!chosen.empty()) weapons = chosen;
  std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);  // lines of several processes stay whole
  const auto next = new (mmap(nullptr, sizeof(std::atomic<size_t>), PROT_READ | PROT_WRITE,
                              MAP_SHARED | MAP_ANONYMOUS, -1, 0)) std::atomic<size_t>(0);
  for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i) {
    if (fork() != 0) continue;
    Application::SetDataFolder(fmt::format("{}/{}", Application::DataFolder(), i));
    for (size_t weapon = (*next)++; weapon < weapons.size(); weapon = (*next)++)
      TryOn(weapons[weapon], items);
    std::fflush(nullptr);
    std::_Exit(EXIT_SUCCESS);
  }
  while (wait(nullptr) > 0) {
  }
}
