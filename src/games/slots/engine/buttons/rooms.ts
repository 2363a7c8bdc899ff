/** The next room for money in either direction, round and round. */
export function roomBeside(rooms: readonly number[], room: number, step: 1 | -1): number {
  const at = rooms.indexOf(room)
  // From trial play the way goes to the first.
  if (at < 0) return rooms[0]!
  return rooms[(at + step + rooms.length) % rooms.length]!
}
