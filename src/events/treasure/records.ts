/** What the treasure hunt's server tells. Its texts are taken apart in `hops.ts`. */

/** Where the hunt goes on: "getCarrotUserInforSuccess". */
export interface TreasureUserInfo {
  CarrotUserInfo: CarrotUserInfo
  /** Where each of the twelve treasures lies. */
  CarrotUserStages: CarrotUserStage[]
  /** Of the treasure ahead. */
  CarrotTreasurePrize: CarrotTreasurePrize | null
  /** Steps walked on this leg. */
  CurrentTile: number
}

export interface CarrotUserInfo extends Preview {
  /** 1 to 12: the treasure ahead, or the one that the player stands at. Others: none is left. */
  TreasureID: number
  CurrentCarrot: number
  /** Chosen for the last treasure; 0 is none. */
  GiftID: number
  /** 1: stands at a treasure that is still to be taken. */
  StatusTreasure: number | string
  /** What the boss has left. Below 0 a gift is to be chosen first; 0 is no boss. */
  BloodMonster: number
  InitBloodMonster: number
}

/** The next four jumps from here: what they win, and whether they end at a treasure. */
export interface Preview {
  MNextJumpsData: string
  NextTreasureData: string
}

export interface CarrotUserStage {
  Tile: number
}

export interface CarrotTreasurePrize {
  TreasureID: number
  PrizeValue: number
  CarrotValue: number
}

/** "carrotJumpSpinCreateSuccess" */
export interface TreasureJumpResult extends Preview {
  /** What the wheel shows. */
  TotalJumpStep: number
  MJumpsData: string
  /** What all hops have won together. */
  PrizesData: string
  TreasureID: number
  Carrot: number
  Balance: number
  HasTreasure: boolean
  BloodMonster: number
}

/** "carrotFightSpinCreateSuccess" */
export interface TreasureFightResult {
  /** The third field is the damage. */
  FightsData: string
  BloodMonster: number
  /** The weapon, from 1. */
  Symbol: number
  Carrot: number
}

/** "carrotUserGetTreasuresuccess" */
export interface TreasureChestPrize {
  PrizeValue: number
  CarrotValue: number
}
