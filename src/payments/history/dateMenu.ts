/*
 * Builds a dropdown of recent days that reports changes through the callback.
 */
import { lastDays } from '#core/kit/lastDays'
import { dropdown } from '#engine/widgets/dropdown'

export const dateMenu = (change: () => void) => dropdown({ caption: 'Ngày', width: 214, options: lastDays(), change })
