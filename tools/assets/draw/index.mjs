// All drawing functions that a recipe can call by name: `draw: ship`. Each has `defaults` (the words
// a recipe may set beside it) and `make(values, width, height, tools)`, which gives a piece of SVG.
import * as anchorage from './anchorage.mjs';
import * as battlefield from './battlefield.mjs';
import * as beasts from './beasts.mjs';
import * as berths from './berths.mjs';
import * as buildings from './buildings.mjs';
import * as chartIsles from './chart-isles.mjs';
import * as cardScenes from './card-scenes.mjs';
import * as charts from './charts.mjs';
import * as chronicle from './chronicle.mjs';
import * as clouds from './clouds.mjs';
import * as company from './company.mjs';
import * as covers from './covers.mjs';
import * as cutaway from './cutaway.mjs';
import * as depths from './depths.mjs';
import * as duel from './duel.mjs';
import * as effects from './effects.mjs';
import * as emblems from './emblems.mjs';
import * as encounters from './encounters.mjs';
import * as endings from './endings.mjs';
import * as engravings from './engravings.mjs';
import * as fighters from './fighters.mjs';
import * as foam from './foam.mjs';
import * as fortress from './fortress.mjs';
import * as frames from './frames.mjs';
import * as goods from './goods.mjs';
import * as gunfire from './gunfire.mjs';
import * as havens from './havens.mjs';
import * as instruments from './instruments.mjs';
import * as islands from './islands.mjs';
import * as landfalls from './landfalls.mjs';
import * as moments from './moments.mjs';
import * as monsters from './monsters.mjs';
import * as nature from './nature.mjs';
import * as nightsea from './nightsea.mjs';
import * as people from './people.mjs';
import * as quarters from './quarters.mjs';
import * as roadstead from './roadstead.mjs';
import * as rooms from './rooms.mjs';
import * as scenes from './scenes.mjs';
import * as seamarks from './seamarks.mjs';
import * as seaports from './seaports.mjs';
import * as seascape from './seascape.mjs';
import * as sesame from './sesame.mjs';
import * as shallows from './shallows.mjs';
import * as ship from './ship.mjs';
import * as shipSide from './ship-side.mjs';
import * as towns from './towns.mjs';
import * as vignettes from './vignettes.mjs';
import * as walk from './walk.mjs';

export const drawings = {
  ...anchorage.drawings,
  ...battlefield.drawings,
  ...beasts.drawings,
  ...berths.drawings,
  ...buildings.drawings,
  ...chartIsles.drawings,
  ...cardScenes.drawings,
  ...charts.drawings,
  ...chronicle.drawings,
  ...clouds.drawings,
  ...company.drawings,
  ...covers.drawings,
  ...cutaway.drawings,
  ...depths.drawings,
  ...duel.drawings,
  ...effects.drawings,
  ...emblems.drawings,
  ...encounters.drawings,
  ...endings.drawings,
  ...engravings.drawings,
  ...fighters.drawings,
  ...foam.drawings,
  ...fortress.drawings,
  ...frames.drawings,
  ...goods.drawings,
  ...gunfire.drawings,
  ...havens.drawings,
  ...instruments.drawings,
  ...islands.drawings,
  ...landfalls.drawings,
  ...moments.drawings,
  ...monsters.drawings,
  ...nature.drawings,
  ...nightsea.drawings,
  ...people.drawings,
  ...quarters.drawings,
  ...roadstead.drawings,
  ...rooms.drawings,
  ...scenes.drawings,
  ...seamarks.drawings,
  ...seaports.drawings,
  ...seascape.drawings,
  ...sesame.drawings,
  ...shallows.drawings,
  ...ship.drawings,
  ...shipSide.drawings,
  ...towns.drawings,
  ...vignettes.drawings,
  ...walk.drawings,
};
