/** Kinds of information panels. */
export enum TipEm {
  /**
   * Below 0, because 0 is a kind of its own: compare with NONE, don't test for truth.
   */
  NONE = -1,
  TEST = 0,
  ArtifactsTip = 1,
  ArtifactsSkillTip = 2,
  ItemTip = 3,
  EquipTip = 4,
  ArtifactsGainTip = 5,
  WingGemTip = 6,
  ArtifactsPartTip = 7,
  MasterTip = 8,
  GainWayTip = 9,
  WingGemGainWayTip = 10,
  EquipStrengthAttachTip = 11,
}
