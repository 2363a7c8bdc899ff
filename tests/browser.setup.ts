/*
 * Replaces the page's drawing calls with counters as soon as it loads.
 */
import { countInPage } from './drawing'

countInPage()
