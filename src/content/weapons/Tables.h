// The weapons that are modelled, each a table of its parts in a file of its own, what they shoot, and
// what keeps them running.
#pragma once

#include "content/modelling/Model.h"

namespace Tables {

Model AK47();         // the one with a milled receiver
Model AWSM();         // a bolt-action rifle for long ranges
Model BrenMkII();     // a machine gun with its magazine on top
Model Delisle();      // a bolt-action carbine inside its own silencer
Model DesertEagle();  // a heavy pistol driven by gas
Model FAMASG2();      // a rifle whose magazine sits behind its grip
Model FRF2();         // a bolt-action rifle with a sleeved barrel
Model G17();          // a pistol with a plastic frame
Model G18();          // the same, firing in bursts
Model G36K();         // a short rifle with a sight in its carrying handle
Model GalilAce();     // a rifle whose handle is on its left
Model KSG();          // a pump shotgun with two magazines, its action behind the grip
Model M1891();        // a long rifle with a straight bolt handle
Model M1897();        // a pump shotgun with its hammer outside
Model M1911();        // a pistol with a single row of large cartridges
Model M1918A2();      // an automatic rifle with a folded bipod
Model M1928A1();      // a submachine gun with a finned barrel
Model M1GARAND();     // a self-loading rifle with its clip
Model M249();         // fed from a belt
Model M3();           // a submachine gun of pressed steel
Model M870();         // a pump shotgun
Model M9();           // a pistol with an open slide
Model MP5A3();        // a submachine gun with a sliding stock
Model MP7A1();        // a small submachine gun with a fold-down grip
Model P556();         // a rifle's receiver as a pistol
Model P90();          // a submachine gun with its magazine on top
Model PP19();         // a submachine gun above its tube of cartridges
Model PP2000();       // a submachine gun whose guard is its second grip
Model PPSH41();       // a submachine gun with a drum
Model SCARH();        // a rifle with rails on all sides
Model STENMKIIS();    // a submachine gun of tubes, with a suppressor
Model Striker();      // a shotgun with a drum
Model TMP();          // a machine pistol with a grip in front
Model Vector();       // a submachine gun whose barrel lies low
Model Vintorez();     // a quiet rifle inside its own silencer
Model XVR460();       // a revolver for five long cartridges

Model Cartridge9x19();
Model Cartridge460();
Model Cartridge762x39();
Model Shell12();

Model Screwdriver();
Model OilBottle();

}  // namespace Tables
