const marks = ['<gc>', '</gc>'] as const

/** A mail's text as players read it, and the gift code in it, or an empty one. */
export function readContent(content: string | null): { text: string; giftcode: string } {
  const written = content ?? ''
  const [, giftcode = ''] = /<gc>(.*?)<\/gc>/s.exec(written) ?? []
  return { text: marks.reduce((text, mark) => text.replace(mark, ''), written), giftcode: giftcode.trim() }
}
