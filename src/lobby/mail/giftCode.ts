const marks = ['<gc>', '</gc>'] as const

/** Separates a mail's text from the gift code in it. Without a code, `giftcode` is empty. */
export function readContent(content: string | null): { text: string; giftcode: string } {
  const written = content ?? ''
  const [, giftcode = ''] = /<gc>(.*?)<\/gc>/s.exec(written) ?? []
  return { text: marks.reduce((text, mark) => text.replace(mark, ''), written), giftcode: giftcode.trim() }
}
