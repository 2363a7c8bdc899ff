/** What goes wrong with the next call of a path or hub method. */
export type Fault =
  /** The call is refused with this code and text. */
  | { kind: 'refuse'; code: number; message: string }
  /** The call is handled later. */
  | { kind: 'delay'; seconds: number }
  /** The server has an error. A call on a hub gets an error message. */
  | { kind: 'fail' }
  /** The call is not handled, and there is no answer. */
  | { kind: 'ignore' }
  /** The call is handled, but the answer is lost. */
  | { kind: 'mute' }

interface Planned {
  target: string
  fault: Fault
  times: number
}

/**
 * Whether a target such as "Spin" or "egyptHub/Spin" means the call "egypt./egyptHub/Spin". Upper and lower case do not
 * matter.
 */
export function names(target: string, called: string): boolean {
  return `/${called}`.toLowerCase().endsWith(`/${target}`.toLowerCase())
}

export class Faults {
  private planned: Planned[] = []

  plan(target: string, fault: Fault, times = 1) {
    this.planned.push({ target, fault, times })
  }

  /** Returns the fault that is planned for this call, and removes it from the plan. */
  meet(called: string): Fault | undefined {
    const met = this.planned.find(({ target }) => names(target, called))
    if (!met) return undefined
    if (--met.times <= 0) this.planned = this.planned.filter(planned => planned !== met)
    return met.fault
  }

  clear() {
    this.planned = []
  }

  list(): readonly Planned[] {
    return this.planned
  }
}
