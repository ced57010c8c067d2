// clay_picture FILE.png NAME [SCALE] [DEGREES]: paints what is modelled in clay, such as the bust of somebody
// who speaks to the player, SCALE times as large as the game does and turned by so many DEGREES.
// "Shopgirl,Walker,Hand" paints several things side by side, "busts" all busts. "Soldier2" is the second one.
#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <optional>
#include <sstream>
#include <vector>

#include "content/clay/Bodies.h"
#include "content/clay/Busts.h"
#include "content/clay/Hands.h"
#include "engine/render/Texture.h"

namespace {

constexpr int Columns = 7, Height = 400;

struct Sitter {
  Clay clay;
  ClayPicture::View view;
};

constexpr std::pair<std::string_view, Bodies::Kind> Figures[] = {
    {"Teenager", Bodies::Kind::Teenager}, {"Farmer", Bodies::Kind::Farmer},
    {"Clerk", Bodies::Kind::Clerk},       {"Gunman", Bodies::Kind::Gunman},
    {"Soldier", Bodies::Kind::Soldier},   {"Walker", Bodies::Kind::Walker},
    {"Villager", Bodies::Kind::Villager},
};

std::optional<Sitter> Find(std::string_view name, int height) {
  const auto bust = std::ranges::find(Bust::All, name, &Bust::name);
  if (bust != Bust::All.end()) return Sitter{bust->Model(), bust->ViewOf(height)};
  for (const auto& [figure, kind] : Figures) {
    if (!name.starts_with(figure)) continue;
    const int who = name == figure ? 1 : std::atoi(name.data() + figure.size());
    if (who < 1 || who > Bodies::PeopleOf(kind)) return std::nullopt;
    return Sitter{
        Bodies::Of(kind, who - 1),
        {.width = height * 4 / 5, .height = height, .span = 190, .middle = {0, 89, 0}, .distance = 600}};
  }
  if (name != "Hand") return std::nullopt;
  return Sitter{Hands::Of({}).clay,
                {.width = height * 4 / 5, .height = height, .span = 26, .middle = {0, 0, 4}}};
}

std::vector<std::string> NamesIn(const std::string& wish) {
  std::vector<std::string> names;
  std::istringstream words(wish);
  for (std::string name; wish != "busts" && std::getline(words, name, ',');) names.push_back(name);
  if (!names.empty()) return names;
  for (const Bust& bust : Bust::All) names.emplace_back(bust.name);
  return names;
}

}  // namespace

int main(int count, char** arguments) {
  if (count < 3) return 2;
  const double scale = count > 3 ? std::atof(arguments[3]) : 1;
  const float degrees = count > 4 ? static_cast<float>(std::atof(arguments[4])) : 0;
  std::vector<Sitter> sitters;
  for (const std::string& name : NamesIn(arguments[2])) {
    auto sitter = Find(name, static_cast<int>(Height * scale));
    if (!sitter) return fmt::print(stderr, "There is no {}\n", name), 1;
    sitter->view.turn += degrees;
    sitters.push_back(*std::move(sitter));
  }

  const int all = static_cast<int>(sitters.size()), columns = std::min(all, Columns),
            rows = (all + columns - 1) / columns;
  const int width = sitters.front().view.width, height = sitters.front().view.height;
  std::vector<std::uint8_t> sheet(static_cast<size_t>(columns * width * rows * height * 4));
  for (int i = 0; i < all; ++i) {
    const Sitter& sitter = sitters[static_cast<size_t>(i)];
    const std::vector<std::uint8_t> picture = ClayPicture::Paint(sitter.clay, sitter.view);
    const int left = i % columns * width, low = (rows - 1 - i / columns) * height;
    for (int y = 0; y < height; ++y) {
      std::copy_n(picture.begin() + y * width * 4, width * 4,
                  sheet.begin() + ((low + y) * columns * width + left) * 4);
    }
  }
  Texture(columns * width, rows * height, std::move(sheet)).WritePng(arguments[1]);
}
