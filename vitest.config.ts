import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { chromium } from './scripts/chromium.mjs'

/** Tests wait for what they expect. On a busy machine it comes late, and a test that passes waits no longer for that. */
const patient = { poll: { timeout: 30_000 } }

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'node',
          environment: 'node',
          expect: patient,
          testTimeout: 60_000,
          include: ['{src,sandbox,scripts}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts'],
        },
      },
      {
        test: {
          name: 'product',
          environment: 'node',
          expect: patient,
          include: ['tests/**/*.test.ts'],
          testTimeout: 180_000,
          hookTimeout: 60_000,
          // They share the machine's processors with a browser each.
          maxWorkers: 5,
          sequence: { groupOrder: 1 },
        },
      },
      {
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.ts'],
          setupFiles: ['tests/browser.setup.ts'],
          expect: patient,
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
