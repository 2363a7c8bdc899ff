import { button } from '#engine/widgets/button'

/** Beside the main button: back to where the form was opened. */
export const backButton = () => button({ kind: 'night', text: 'Quay lại', height: 84, width: 200, textSize: 30 })
