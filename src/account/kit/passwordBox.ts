import { type EditBoxProps, editBox } from '#engine/widgets/editBox'

/** A box for a password, old or new. */
export const passwordBox = (props: EditBoxProps) => editBox({ icon: 'icon-locked', password: true, ...props })
