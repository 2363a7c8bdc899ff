/** White space of every kind, and the letters that are as wide as a blank and show nothing. */
const gaps = /[\s\u115f\u1160\u2800\u3164\uffa0]+/g

/**
 * In a chat, white space of any length is one blank. With line breaks or many blanks a player could begin a new line that
 * looks like one of the portal.
 */
export const withoutGaps = (text: string) => String(text).replace(gaps, ' ')
