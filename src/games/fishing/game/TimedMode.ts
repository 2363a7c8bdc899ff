/** A mode of the gun that lasts for some seconds and then cannot be used for a while. All times are in seconds. */
export class TimedMode {
  duration = 0
  coolDown = 0
  /** Until the mode ends. */
  left = 0
  /** Until it can be used again. */
  resting = 0

  get isOn() {
    return this.left > 0
  }

  get isReady() {
    return !this.isOn && this.resting === 0
  }

  start() {
    if (this.isReady) this.left = this.duration
  }

  /** Ends the mode. It can be used again after these seconds. */
  reset(resting = 0) {
    this.left = 0
    this.resting = Math.min(Math.max(resting, 0), this.coolDown)
  }

  /** Returns true when the mode has just ended. */
  update(seconds: number) {
    if (!this.isOn) {
      this.resting = Math.max(this.resting - seconds, 0)
      return false
    }
    this.left -= seconds
    if (this.isOn) return false
    this.reset(this.coolDown)
    return true
  }
}
