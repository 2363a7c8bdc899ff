import { type ButtonProps, button } from '#engine/widgets/button'

/** The button that a form is there for. */
export const mainButton = (props: ButtonProps) => button({ height: 84, textSize: 36, ...props })

/** Beside the main button: back to where the form was opened. */
export const backButton = () => button({ kind: 'night', text: 'Quay lại', height: 84, width: 200, textSize: 30 })
