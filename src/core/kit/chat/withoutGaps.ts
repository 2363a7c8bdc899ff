/**
 * What is drawn as an empty space: white space, some letters, and what no font has: control characters, and those that are
 * private or do not exist.
 */
const blank = String.raw`\s\p{Cc}\p{Cn}\p{Co}\p{Cs}\u115f\u1160\u2800\u3164\uffa0`
/** Marks and characters without a width could otherwise stand between the blanks. */
const gaps = new RegExp(`[${blank}][${blank}\\p{Cf}\\p{M}]*`, 'gu')
/** An older browser believes that the newest emojis do not exist. So of several in a row, one stays. */
const emoji = / ?\p{Extended_Pictographic} ?/u

/**
 * In a chat, white space of any length is one blank. With line breaks or many blanks a player could begin a new line that
 * looks like one of the portal.
 */
export const withoutGaps = (text: string) => String(text).replace(gaps, gap => gap.match(emoji)?.[0] ?? ' ')
