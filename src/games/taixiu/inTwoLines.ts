/** Breaks a code in its middle. Otherwise the second line could have only its last few letters. */
export function inTwoLines(code: string) {
  const half = Math.ceil(code.length / 2)
  return code && `${code.slice(0, half)}\n${code.slice(half)}`
}
