export const removeStr = (text: string, part: string): string => text.replaceAll(part, '')

/** Removes this character from the end of the text, also when it stands there several times. */
export function rtrim(text: string, character: string): string {
  let end = text.length
  while (end > 0 && text[end - 1] === character) end--
  return text.slice(0, end)
}

/** Adds the fields of the second record that the first one does not have. */
export const mergeJSON = <First extends object, Second extends object>(
  first: First,
  second: Second,
): Second & First => ({
  ...second,
  ...first,
})

/** A white label and a coloured value, in rich text. */
export const formatRichText = (label: string, value: string | number, colour: string): string =>
  `<color=#ffffff>${label} </c><color=${colour}>${value}</color>`

const inColour = (colour: string) => (label: string, value: string | number) => formatRichText(label, value, colour)

export const formatRichTextGray = inColour('#AEC4D5')
export const formatRichTextYellow = inColour('#FFCA23')
export const formatRichTextBlue = inColour('#03BEEC')
export const formatRichTextRed = inColour('#EE3148')
