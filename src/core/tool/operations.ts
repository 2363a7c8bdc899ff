export * from './banks'

export * from './numbers'
export * from './page'
export * from './phone'
export * from './storage'
export * from './texts'
export * from './times'
export * from './uncalled'
