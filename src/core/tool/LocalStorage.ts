/*
 * Offers the storage functions as `getData` and `setData`, with the same keys and the same
 * conversion to text.
 */
import { getItem, setItem } from './storage'

export const LocalStorage = { getData: getItem, setData: setItem }
