import { button } from '#engine/widgets/button'

/** Stands beside the main button and leads back to the page before. */
export const backButton = () => button({ kind: 'night', text: 'Quay lại', height: 84, width: 200, textSize: 30 })
