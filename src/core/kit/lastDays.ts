import { Tool } from '#core/tool'

/** Today and the six days before it, for a menu. */
export const lastDays = () =>
  Array.from({ length: 7 }, (_, ago) => {
    const day = Tool.getLocalDateNow(ago)
    return { value: day, text: day }
  })
