/** A picture with four numbers for each pixel. */
export interface Pixels {
  width: number
  height: number
  data: Uint8ClampedArray
}

/** Makes a picture smaller by a whole factor. Each new pixel is the average of those that it replaces. */
export function reduce({ width, height, data }: Pixels, factor: number): Pixels {
  const small = { width: width / factor, height: height / factor }
  const out = new Uint8ClampedArray(small.width * small.height * 4)
  for (let y = 0; y < small.height; y++)
    for (let x = 0; x < small.width; x++)
      for (let channel = 0; channel < 4; channel++) {
        let sum = 0
        for (let j = 0; j < factor; j++)
          for (let i = 0; i < factor; i++) sum += data[((y * factor + j) * width + x * factor + i) * 4 + channel]!
        out[(y * small.width + x) * 4 + channel] = sum / factor ** 2
      }
  return { ...small, data: out }
}

/**
 * Copies a picture onto a larger one and repeats its outermost pixels around it. So the edges stay clean when it is
 * stretched.
 */
export function place(picture: Pixels, on: Pixels, x: number, y: number, edge: number) {
  const { width, height, data } = picture
  const within = (value: number, size: number) => Math.min(Math.max(value, 0), size - 1)
  for (let j = -edge; j < height + edge; j++)
    for (let i = -edge; i < width + edge; i++) {
      const from = (within(j, height) * width + within(i, width)) * 4
      on.data.set(data.subarray(from, from + 4), ((y + j) * on.width + x + i) * 4)
    }
}

/**
 * The browser stores colours multiplied by their transparency, but picture files need the original colours.
 * Transparency is rounded to steps of 5: in a shadow nobody sees it, and the file is a third smaller.
 */
export function straighten({ width, height, data }: Pixels): Pixels {
  const out = new Uint8ClampedArray(data.length)
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3]!
    const kept = Math.round(alpha / 5) * 5
    for (let channel = 0; channel < 3; channel++) out[i + channel] = kept && (data[i + channel]! * 255) / alpha
    out[i + 3] = kept
  }
  return { width, height, data: out }
}

/** White light is shown very large, so its transparency is not rounded. */
export function straightenLight({ width, height, data }: Pixels): Pixels {
  const out = new Uint8ClampedArray(data.length).fill(255)
  for (let i = 3; i < data.length; i += 4) out[i] = data[i]!
  return { width, height, data: out }
}
