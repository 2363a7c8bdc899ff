/*
 * Makes a new history view with its default layout on each call.
 */
import { HistoryView } from './HistoryView'

export const create = () => new HistoryView()
