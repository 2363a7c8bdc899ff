export * as Config from './config/operations'
