/*
 * Makes an edit box for passwords, with a lock icon.
 */
import { type EditBoxProps, editBox } from '#engine/widgets/editBox'

/**
 * The caller's props come last and can override both defaults.
 */
export const passwordBox = (props: EditBoxProps) => editBox({ icon: 'icon-locked', password: true, ...props })
