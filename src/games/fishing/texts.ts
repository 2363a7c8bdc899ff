/** Shown when the fishing server does not answer. */
export const busyText = 'Hệ thống đang bận, vui lòng vào lại sau!'
