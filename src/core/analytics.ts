export * as DDNA from './analytics/operations'
