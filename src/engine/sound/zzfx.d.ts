declare module 'zzfx' {
  export const ZZFX: {
    readonly sampleRate: number
    /** The parameters stand in a fixed order; one left out takes its default. */
    buildSamples(...parameters: readonly (number | undefined)[]): number[]
  }
}
