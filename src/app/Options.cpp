#include "app/Options.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>

#include "engine/base/Number.h"

namespace {
std::string DataFolder() {
  const char *data = std::getenv("XDG_DATA_HOME"), *home = std::getenv("HOME");
  if (data && *data) return std::string(data) + "/keldsea";
  return std::string(home && *home ? home : ".") + "/.local/share/keldsea";
}

long long ReadDate(const std::string& text) {
  std::tm date{};
  auto parts = Split(text, '-');
  if (parts.size() != 3) return ParseLong(text);
  date.tm_year = ParseInt(parts[0]) - 1900, date.tm_mon = ParseInt(parts[1]) - 1,
  date.tm_mday = ParseInt(parts[2]);
  date.tm_hour = 8;
  return timegm(&date);
}
}  // namespace

const char* Options::Help() {
  return R"(keldsea [options]
  --gallery                 every widget, animation and effect, to tap through
  --tutorial-done           games begin after the tutorial
  --sea ID                  a new game on that sea, without a login (8005)
  --battle FLEET[,LEVEL]    a new game in a battle against that fleet, monster or port of the tables (27111)
  --skill ID                there the player's captain has that skill, always ready and for nothing
  --land BATTLE[,LEVEL]     a new game in that land battle of the tables (tb02, v3db1, 2m11); --skill ls29 works too
  --captains IDS            who lead the teams there, or from that port or sea (8001,8040)
  --port ID                 likewise, in that port or village (7015)
  --with MATERIALS          such a game begins with these in addition (6601,50000;1011,99;SA8001,30)
  --simulate YEARS          the world lives on by itself; prints its chronicle and the figures of each year
  --chapter TASK            a steward plays up to this task of the story; the script's `inherit` takes over his game
  --onward FILE             he goes on from the game that the script's `hand-on FILE` has left
  --fleets FILE             what he pays for before each chapter (tests/play/story-fleets.txt)
  --headless                without a window
  --fast                    without waiting for the clock
  --seed N                  the same seed gives the same journey
  --date YYYY-MM-DD         of a run without a window
  --user DIR                where the player's data lie
  --script FILE             plays by itself; see docs/playing.md
  --monkey SECONDS          taps and drags at random, after the script if there is one
  --shots DIR               where pictures of the script go
  --album DIR               a picture of every screen on the script's way, the first time it is open (with --headless)
  --picture PATH FILE.png   draws a template or scene; --at 0.1,0.5 several moments side by side
  --clip NAME               one of its animations
  --zoom UNITS              half the height of the world in it (6.4)
  --look X,Y                the place in the world at its middle
  --size WxH                of the window or picture
  --check-templates         binds every class to its template and lists what is missing
  --assets DIR              what the asset build made (build/assets)
)";
}

Options Options::Read(const std::vector<std::string>& arguments) {
  Options o;
  o.loop.title = "航海";
  o.loop.icon = "Sprite/Battle/Helm/wheel";
  o.loop.assets = "build/assets";
  size_t at = 0;
  bool sized = false;
  std::string name;
  auto next = [&](const char* what) {
    if (++at >= arguments.size()) throw ParseError(name + " needs " + what);
    return arguments[at];
  };
  for (; at < arguments.size(); ++at) {
    name = arguments[at];
    if (name == "--gallery")
      o.gallery = true;
    else if (name == "--tutorial-done")
      o.tutorialDone = true;
    else if (name == "--headless")
      o.loop.window = false;
    else if (name == "--fast")
      o.loop.fast = true;
    else if (name == "--check-templates")
      o.checkTemplates = true, o.loop.window = false, o.loop.fast = true;
    else if (name == "--help")
      o.help = true;
    else if (name == "--simulate") {
      o.simulate = ParseInt(next("a number of years"));
      if (o.simulate < 1) throw ParseError("--simulate needs a number of years, from 1 up");
    } else if (name == "--sea")
      o.sea = next("the number of a sea");
    else if (name == "--battle")
      o.battle = next("the number of a fleet");
    else if (name == "--land")
      o.land = next("the id of a land battle");
    else if (name == "--captains")
      o.captains = next("sailors, such as 8001,8040");
    else if (name == "--skill")
      o.skill = next("the number of a captain's skill");
    else if (name == "--with")
      o.with = next("materials and amounts, such as 6601,50000;1011,99");
    else if (name == "--chapter")
      o.chapter = next("a task of the story");
    else if (name == "--onward")
      o.onward = next("a file that the script's `hand-on` wrote");
    else if (name == "--fleets")
      o.fleets = next("a file");
    else if (name == "--port")
      o.port = next("the number of a port");
    else if (name == "--seed")
      o.loop.seed = static_cast<unsigned>(ParseInt(next("a number")));
    else if (name == "--date")
      o.loop.date = ReadDate(next("a date"));
    else if (name == "--user")
      o.loop.user = next("a folder");
    else if (name == "--assets")
      o.loop.assets = next("a folder");
    else if (name == "--script")
      o.loop.script = next("a file");
    else if (name == "--shots")
      o.loop.shots = next("a folder");
    else if (name == "--album")
      o.loop.album = next("a folder");
    else if (name == "--monkey")
      o.loop.monkey = ParseFloat(next("seconds"));
    else if (name == "--picture") {
      o.picture = next("a template and a file"), o.file = next("a file");
      o.loop.window = false, o.loop.fast = true;
    } else if (name == "--at") {
      for (const std::string& moment : Split(next("seconds"), ',')) o.moments.push_back(ParseFloat(moment));
    } else if (name == "--zoom") {
      o.zoom = ParseFloat(next("units"));
    } else if (name == "--clip") {
      o.clip = next("a name");
    } else if (name == "--look") {
      auto place = Split(next("X,Y"), ',');
      if (place.size() != 2) throw ParseError("--look needs X,Y, such as 0,0.5");
      o.look = {ParseFloat(place[0]), ParseFloat(place[1])};
    } else if (name == "--size") {
      auto size = Split(next("WxH"), 'x');
      if (size.size() != 2) throw ParseError("--size needs WxH, such as 720x1280");
      o.loop.width = std::clamp(ParseInt(size[0]), 16, 8192),
      o.loop.height = std::clamp(ParseInt(size[1]), 16, 8192);
      sized = true;
    } else {
      throw ParseError("Unknown option " + name + "\n" + Help());
    }
  }
  if (!o.loop.album.empty() && o.loop.window) throw ParseError("--album needs --headless");
  if (!sized) o.loop.width = o.loop.window ? 0 : 720, o.loop.height = o.loop.window ? 0 : 1280;
  if (o.loop.user.empty() && o.loop.window) o.loop.user = DataFolder();  // else one that goes with the run
  return o;
}
