/** A part of a text that has one colour and style. */
export interface TextPiece {
  text: string
  colour?: string
  bold?: boolean
}

export interface PlacedLetter {
  letter: string
  piece: TextPiece
  x: number
  line: number
  advance: number
}

/** The widths of letters, and how much closer than usual two of them stand. */
export interface LetterMeasure {
  advance(letter: string, piece: TextPiece): number
  kerning(left: string, right: string, piece: TextPiece): number
}

const ellipsis = '…'
/** A text that was made just small enough for its line must not break because of a rounding error. */
const rounding = 0.001

/** No real letter or emoji has more parts. Players can join any number of them, and that would be wider than the screen. */
const mostParts = 12

const joined = /\p{M}|\u200d|[\u{1f1e6}-\u{1f1ff}]/u
/** Created when it is first needed, because this takes a slow phone long. */
let segmenter: Intl.Segmenter | null = null

/**
 * Splits a text into letters as a reader counts them. A letter and its accents are one, and so are emojis that are
 * joined. Some servers send a number in place of a text, and one such line must not stop a whole list.
 */
export function lettersOf(text: string | number): string[] {
  // Windows ends a line with two characters, and the segmenter would join them to one letter.
  const composed = String(text).normalize('NFC').replace(/\r\n?/g, '\n')
  if (!joined.test(composed) || !('Segmenter' in Intl)) return [...composed]
  segmenter ??= new Intl.Segmenter('vi')
  return Array.from(segmenter.segment(composed), part => [...part.segment].slice(0, mostParts).join(''))
}

/**
 * Places letters one after another. Lines break between words; only a word that is longer than a line breaks inside.
 */
function place(pieces: readonly TextPiece[], measure: LetterMeasure, width: number): PlacedLetter[] {
  const letters: PlacedLetter[] = []
  let line = 0
  let x = 0
  let lineStart = 0
  let wordStart = 0
  const nextLine = (from: number) => {
    const shift = letters[from]?.x ?? x
    line++
    lineStart = wordStart = from
    for (const letter of letters.slice(from)) {
      letter.x -= shift
      letter.line = line
    }
    x -= shift
  }
  for (const piece of pieces) {
    let before = ''
    for (const letter of lettersOf(piece.text)) {
      if (letter === '\n') {
        // A text that may have only one line still shows its words when it begins with empty ones.
        if (letters.length === 0) continue
        x = 0
        line++
        lineStart = wordStart = letters.length
        before = ''
        continue
      }
      if (before) x += measure.kerning(before, letter, piece)
      const advance = measure.advance(letter, piece)
      const blank = letter === ' '
      if (!blank && x + advance > width + rounding && letters.length > lineStart)
        nextLine(wordStart > lineStart ? wordStart : letters.length)
      letters.push({ letter, piece, x, line, advance })
      x += advance
      before = letter
      if (blank) wordStart = letters.length
    }
  }
  return letters
}

/** Removes the lines that do not fit, and ends the last one with "…". */
function cut(letters: PlacedLetter[], measure: LetterMeasure, width: number, most: number): PlacedLetter[] {
  if ((letters.at(-1)?.line ?? 0) < most) return letters
  const kept = letters.filter(({ line }) => line < most)
  const { piece } = kept.at(-1)!
  const advance = measure.advance(ellipsis, piece)
  const end = () => {
    const last = kept.at(-1)
    return last?.line === most - 1 ? last.x + last.advance : 0
  }
  while (kept.at(-1)?.line === most - 1 && (kept.at(-1)!.letter === ' ' || end() + advance > width)) kept.pop()
  return [...kept, { letter: ellipsis, piece, x: end(), line: most - 1, advance }]
}

export function setLines(
  pieces: readonly TextPiece[],
  measure: LetterMeasure,
  width = Number.POSITIVE_INFINITY,
  mostLines = Number.POSITIVE_INFINITY,
): PlacedLetter[] {
  return cut(place(pieces, measure, width), measure, width, mostLines)
}

/** The width of each line, without the spaces at its end. */
export function lineWidths(letters: readonly PlacedLetter[]): number[] {
  const widths: number[] = []
  for (const { letter, line, x, advance } of letters) {
    while (widths.length <= line) widths.push(0)
    if (letter !== ' ') widths[line] = x + advance
  }
  return widths
}
