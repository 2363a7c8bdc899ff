declare module 'zzfx' {
  export const ZZFX: {
    readonly sampleRate: number
    /** The parameters have a fixed order. Undefined means the default value. */
    buildSamples(...parameters: readonly (number | undefined)[]): number[]
  }
}
