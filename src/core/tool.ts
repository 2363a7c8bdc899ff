export * as Tool from './tool/operations'
