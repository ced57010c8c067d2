// Everything that can be mounted on a weapon's attachment points, and the lists that screens take it from.
#pragma once

#include "catalogue/Sight.h"

class AttachmentTables {
 public:
  static inline Row<Attachment> attachment_None, attachment_Native, attachment_Drum556, attachment_SMGDrum,
      attachment_PistolDrum, attachment_Extended9mm, attachment_Pistol50Drum, attachment_SMG50Drum,
      attachment_Quad100, attachment_Quad60, attachment_XMag, attachment_XMagCompact, attachment_NativeMag1,
      attachment_NativeMag2, attachment_NativeMag4, attachment_NativeMag6, attachment_NativeMag8,
      attachment_NativeMag10, attachment_NativeMag14, attachment_AdvancedFolding, attachment_PistolStock,
      attachment_ARStock, attachment_BRStock, attachment_SL8Stock, attachment_M870StockMount,
      attachment_PRO_SOCOM_Stock, attachment_PRO_Hammer_Stock, attachment_PRO_Skeleton_Stock,
      attachment_StenStockMount, attachment_BarrelExtension1, attachment_BarrelExtension2,
      attachment_BarrelExtension3, attachment_SMGSuppressor, attachment_ARSuppressor,
      attachment_OspreySuppressor, attachment_SOCOMSuppressor, attachment_Bayonet, attachment_Laser,
      attachment_M203, attachment_Flashlight, attachment_FlashlightGrip, attachment_FlashlightPistol,
      attachment_TacticalFlashlight, attachment_FoldingGrip, attachment_AFG, attachment_Bipod,
      attachment_BipodForegrip, attachment_TacticalBipod, attachment_HeavyBipod, attachment_ShotgunFlashlight;
  static inline Row<Sight> attachment_FlipUpSights, attachment_RifleSights, attachment_MP7_Sights,
      attachment_CarryHandle, attachment_Holographic, attachment_AimReflex, attachment_RailwayRDS,
      attachment_ViperRDS, attachment_Magnifier325x, attachment_HoloCompact, attachment_RedCompact,
      attachment_MiniRDS, attachment_RDS3x, attachment_RDS15x, attachment_2xHuntingRDS, attachment_5xTactical,
      attachment_ACOG, attachment_C79, attachment_CompactVariable, attachment_4xSpecter,
      attachment_AimRangefinder, attachment_TacticalRedDotSight, attachment_NXS_RifleScope,
      attachment_PST_RifleScope, attachment_UTGScope, attachment_DigiSight, attachment_PST4x, attachment_PSO1,
      attachment_SidewinderRDS, attachment_ScromeJ8;

  using Attachments = Array<Row<Attachment>>;
  static inline Attachments ATTACHMENTS;
  // Those that can be found by name. The first stands for every name that isn't known.
  static inline Attachments AVAILABLEATTACHMENTS;
  // The levels that add rounds to a weapon's own magazine: all, and those offered by calibre.
  static inline Attachments NATIVEMAGAZINES, NATIVEMAGAZINES556, NATIVEMAGAZINES9X19, NATIVEMAGAZINESSLUG;
  static inline Attachments BARRELEXTENSIONS;
  // The lines of the simple-upgrades screen, in order.
  static inline Attachments SIMPLEUPGRADE_SCOPEPATH, SIMPLEUPGRADE_STABPATH, SIMPLEUPGRADE_ESSENTIALPATH;

  // By weapon id, the positions in ATTACHMENTS of what the weapon can't take; none for alternate finishes.
  static inline Array<Array<int>> WEAPONINATTACHMENTCOMPATIBILITY;

  static void BuildAttachments();

 private:
  struct AttachmentRow;
  struct SightRow;
  static const AttachmentRow attachmentRows[];
  static const SightRow sightRows[];

  template <typename SourceRow>
  static void Fill(Attachment& attachment, const SourceRow& row);
  static void BuildLists();
  static void BuildIncompatibilities();
};
