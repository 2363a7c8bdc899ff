import { loadFirstFiles } from '#assets/files'

// `main.ts` imports this file before all others.
loadFirstFiles()
