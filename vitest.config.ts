import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { chromium } from './scripts/chromium.mjs'

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'node',
          environment: 'node',
          include: ['{src,sandbox,scripts}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts'],
        },
      },
      {
        test: {
          name: 'product',
          environment: 'node',
          include: ['tests/**/*.test.ts'],
          testTimeout: 180_000,
          hookTimeout: 60_000,
          // They share the machine's processors with a browser each.
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
        },
      },
      {
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.ts'],
          // Some open a window over and over, on processors that all the others use too.
          testTimeout: 60_000,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 1398, height: 786 },
            provider: playwright({ launchOptions: { executablePath: chromium() } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
})
