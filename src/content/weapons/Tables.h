// The weapons that are modelled, each a table of its parts in a file of its own, what they shoot, and
// what keeps them running.
#pragma once

#include "content/modelling/Model.h"

namespace Tables {

Model DesertEagle();  // a heavy pistol driven by gas
Model G17();          // a pistol with a plastic frame
Model G18();          // the same, firing in bursts
Model M1911();        // a pistol with a single row of large cartridges
Model M9();           // a pistol with an open slide
Model XVR460();       // a revolver for five long cartridges
Model AK47();         // the one with a milled receiver
Model M870();         // a pump shotgun
Model M9();        // a pistol with an open slide
Model XVR460();    // a revolver for five long cartridges
Model AK47();      // the one with a milled receiver
Model M870();      // a pump shotgun
Model M1928A1();   // a submachine gun with a finned barrel
Model M3();        // a submachine gun of pressed steel
Model M1GARAND();  // a self-loading rifle with its clip
Model M1891();     // a long rifle with a straight bolt handle
Model AWSM();      // a bolt-action rifle for long ranges
Model Delisle();   // a bolt-action carbine inside its own silencer
Model FAMASG2();   // a rifle whose magazine sits behind its grip
Model G36K();      // a short rifle with a sight in its carrying handle
Model FRF2();      // a bolt-action rifle with a sleeved barrel
Model GalilAce();  // a rifle whose handle is on its left
Model SCARH();     // a rifle with rails on all sides
Model Vintorez();  // a quiet rifle inside its own silencer
Model M9();      // a pistol with an open slide
Model XVR460();  // a revolver for five long cartridges
Model AK47();    // the one with a milled receiver
Model KSG();  // a pump shotgun with two magazines, its action behind the grip
Model M1897();  // a pump shotgun with its hammer outside
Model M870();    // a pump shotgun
Model M249();  // fed from a belt
Model M9();       // a pistol with an open slide
Model XVR460();   // a revolver for five long cartridges
Model AK47();     // the one with a milled receiver
Model KSG();      // a pump shotgun with two magazines, its action behind the grip
Model M1897();    // a pump shotgun with its hammer outside
Model M249();     // fed from a belt
Model M870();     // a pump shotgun
Model MP5A3();    // a submachine gun with a sliding stock
Model P90();      // a submachine gun with its magazine on top
Model PP19();     // a submachine gun above its tube of cartridges
Model Striker();  // a shotgun with a drum
Model Vector();  // a submachine gun whose barrel lies low
Model DesertEagle();
Model G17();
Model G18();
Model M1911();
Model MP7A1();
Model P556();
Model PP2000();
Model TMP();
Model M9();      // a pistol with an open slide
Model XVR460();  // a revolver for five long cartridges
Model AK47();    // the one with a milled receiver
Model M870();    // a pump shotgun
Model M9();         // a pistol with an open slide
Model XVR460();     // a revolver for five long cartridges
Model AK47();       // the one with a milled receiver
Model BrenMkII();   // a machine gun with its magazine on top
Model M870();       // a pump shotgun
Model M1928A1();    // a submachine gun with a finned barrel
Model M3();         // a submachine gun of pressed steel
Model M1GARAND();   // a self-loading rifle with its clip
Model M1891();      // a long rifle with a straight bolt handle
Model M1918A2();    // an automatic rifle with a folded bipod
Model STENMKIIS();  // a submachine gun of tubes, with a suppressor
Model PPSH41();     // a submachine gun with a drum
Model Vector();   // a submachine gun whose barrel lies low
Model BrenMkII();
Model M1891();
Model M1918A2();
Model M1928A1();
Model M1GARAND();
Model M3();
Model PPSH41();
Model STENMKIIS();

Model Cartridge9x19();
Model Cartridge460();
Model Cartridge762x39();
Model Shell12();

Model Screwdriver();
Model OilBottle();

}  // namespace Tables
