/** How the next call of a path or hub method goes wrong. */
export type Fault =
  /** Refused with this code and text. */
  | { kind: 'refuse'; code: number; message: string }
  /** Handled late. */
  | { kind: 'delay'; seconds: number }
  /** A broken server. Calls of a hub get an error frame. */
  | { kind: 'fail' }
  /** Never handled, never answered. */
  | { kind: 'ignore' }
  /** Handled, but the answer gets lost. */
  | { kind: 'mute' }

interface Planned {
  target: string
  fault: Fault
  times: number
}

/** Is "Spin" or "egyptHub/Spin" meant by "egypt./egyptHub/Spin"? Letter case never matters. */
export function names(target: string, called: string): boolean {
  return `/${called}`.toLowerCase().endsWith(`/${target}`.toLowerCase())
}

export class Faults {
  private planned: Planned[] = []

  plan(target: string, fault: Fault, times = 1) {
    this.planned.push({ target, fault, times })
  }

  /** The fault that this call meets, used up by it. */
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
