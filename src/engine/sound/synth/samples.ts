/** Changes the volume of all channels, so that the loudest sample has this level. */
export function scale(channels: readonly Float32Array[], level: number) {
  let peak = 0
  for (const samples of channels) for (const value of samples) peak = Math.max(peak, Math.abs(value))
  for (const samples of channels) for (let i = 0; i < samples.length; i++) samples[i]! *= level / peak
}
