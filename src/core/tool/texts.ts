/**
 * Removes every occurrence of `part`, which is taken literally and not as a pattern.
 */
export const removeStr = (text: string, part: string): string => text.replaceAll(part, '')
