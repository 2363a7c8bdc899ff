/*
 * Writes a PNG file by hand: the signature, then a header chunk, one chunk of compressed pixels
 * and an empty end chunk.
 */
import { crc32, deflateSync } from 'node:zlib'

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const frame = Buffer.alloc(body.length + 8)
  frame.writeUInt32BE(data.length, 0)
  body.copy(frame, 4)
  // The checksum covers the type and the data, while the length at the front counts the data
  // alone.
  frame.writeUInt32BE(crc32(body), body.length + 4)
  return frame
}

/** Creates a PNG file. `colours` has three bytes for each pixel. */
export function png(width: number, height: number, colours: Uint8Array): Buffer {
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  // 8 bits per channel and colour type 2, which is RGB without alpha.
  header.set([8, 2], 8)
  const row = width * 3
  const rows = Buffer.alloc((row + 1) * height)
  // Each row starts with a filter byte, left at 0 for "no filter". With a width of 2, rows take 7
  // bytes and the second row's pixels start at 8.
  for (let y = 0; y < height; y++) rows.set(colours.subarray(y * row, (y + 1) * row), y * (row + 1) + 1)
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a])
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
