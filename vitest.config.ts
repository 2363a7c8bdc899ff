import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { chromium } from './scripts/chromium.mjs'

/**
 * Tests wait for what they expect. On a busy machine this can take long, but a successful test does not wait longer
 * than necessary.
 */
const patient = { poll: { timeout: 30_000 } }

/** Some tests open a window again and again, and other programs use the processors at the same time. */
const limits = { testTimeout: 180_000, hookTimeout: 180_000 }

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'node',
          environment: 'node',
          expect: patient,
          ...limits,
          include: ['{src,sandbox,scripts}/**/*.test.ts'],
          exclude: ['**/*.browser.test.ts'],
          setupFiles: ['tests/node.setup.ts'],
        },
      },
      {
        test: {
          name: 'product',
          environment: 'node',
          expect: patient,
          include: ['tests/**/*.test.ts'],
          ...limits,
          // Each of them runs a browser on the same processors.
          maxWorkers: 6,
          sequence: { groupOrder: 1 },
        },
      },
      {
        // If Vite found one of these while tests run, it would load their pages anew.
        optimizeDeps: {
          include: [
            'pixi.js',
            'pixi.js/accessibility',
            'pixi.js/events',
            'pixi.js/filters',
            'pixi.js/graphics',
            '@msgpack/msgpack',
            '@noble/hashes/legacy.js',
            '@noble/hashes/utils.js',
            'zzfx',
          ],
        },
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.ts'],
          setupFiles: ['tests/browser.setup.ts'],
          expect: patient,
          ...limits,
          browser: {
            enabled: true,
            headless: true,
            // The first time, Vite has to prepare the packages before the page can start.
            connectTimeout: 300_000,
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
