/** The next room for real money, upwards or downwards. After the last room comes the first one. */
export function roomBeside(rooms: readonly number[], room: number, step: 1 | -1): number {
  const at = rooms.indexOf(room)
  // The room for trial play is not in the list.
  if (at < 0) return rooms[0]!
  return rooms[(at + step + rooms.length) % rooms.length]!
}
