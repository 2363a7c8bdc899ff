/** What the treasure hunt and the lobby tell each other. */
class Treasure {
  private isDailyBonus = false

  /** Today's carrots have been taken. */
  getIsDailyBonus = () => this.isDailyBonus
  setIsDailyBonus(taken: boolean) {
    this.isDailyBonus = taken
  }
}

export const TreasureController = new Treasure()
