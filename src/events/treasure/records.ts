/** What the server of the treasure hunt sends. `hops.ts` reads the longer texts. */

/** The present state of the hunt: "getCarrotUserInforSuccess". */
export interface TreasureUserInfo {
  CarrotUserInfo: CarrotUserInfo
  /** The places of the twelve treasures. The server may write null in place of an empty list, or leave it out. */
  CarrotUserStages?: CarrotUserStage[] | null
  /** The prize of the next treasure. */
  CarrotTreasurePrize: CarrotTreasurePrize | null
  /** How many steps the player has made in this part of the road. */
  CurrentTile: number
}

export interface CarrotUserInfo extends Preview {
  /** The next treasure, or the one where the player is: 1 to 12. Any other number means that the hunt is over. */
  TreasureID: number
  CurrentCarrot: number
  /** The gift that the player has chosen for the last treasure. 0 when there is none. */
  GiftID: number
  /** 1 when the player is at a treasure that he has not taken yet. */
  StatusTreasure: number | string
  /**
   * How much strength the boss has left. Below 0 the player must choose a gift first. 0 means that there is no boss.
   */
  BloodMonster: number
  InitBloodMonster: number
}

/** The next four jumps: what they will win, and whether they end at a treasure. */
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

/** The result of a spin on the road: "carrotJumpSpinCreateSuccess". */
export interface TreasureJumpResult extends Preview {
  /** The number on the wheel. */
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

/** The result of a spin in a fight: "carrotFightSpinCreateSuccess". */
export interface TreasureFightResult {
  /** The third field is the damage. */
  FightsData: string
  BloodMonster: number
  /** The number of the weapon. The first one is 1. */
  Symbol: number
  Carrot: number
}

/** What was in the chest: "carrotUserGetTreasuresuccess". */
export interface TreasureChestPrize {
  PrizeValue: number
  CarrotValue: number
}
