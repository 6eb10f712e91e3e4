// One configuration serves the app, its tests and the preview of its build, all with the same stand-ins.
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { findChromium } from './scripts/setup.mjs'
import { windowBus } from './scripts/windowBus.mjs'
import { shippedArt } from './standin/art/shipped'
import { standins } from './standin/index'
import { shippedPuzzles } from './standin/puzzles/shipped'

export default defineConfig({
  plugins: [standins(), windowBus(), shippedPuzzles(), shippedArt()],
  // a missing file is an error, not the start page
  appType: 'mpa',
  cacheDir: process.env.VITE_CACHE,
  // all tests of one run load the same sources
  server: process.argv.includes('run') ? { headers: { 'Cache-Control': 'max-age=600' } } : {},
  // bundled at the first start: one that is found later reloads the page in the middle of a test
  optimizeDeps: { include: ['pixi.js', 'pixi.js/unsafe-eval', 'pixi-filters/glow', 'howler', '@tweenjs/tween.js'] },
  // a shell may keep the package in any folder
  base: './',
  build: {
    chunkSizeWarningLimit: 4000,
    // children's tablets are old
    target: ['chrome89', 'safari15'],
    rolldownOptions: {
      // the older pet's script lies beside the app, and can be loaded into it while it runs
      input: { index: 'index.html', olderPet: 'src/olderPet/index.ts' },
      preserveEntrySignatures: 'exports-only',
      output: {
        // the older pet is loaded by this name; hashes keep the files of two releases apart
        entryFileNames: ({ name }) => (name === 'olderPet' ? '[name].js' : '[name]-[hash].js'),
        chunkFileNames: '[name]-[hash].js',
        codeSplitting: {
          groups: [
            { name: 'libs/engine', test: /node_modules|src\/(engine|compat)/, priority: 4 },
            { name: 'js/mantle', test: /src\/(bridge|framework)/, priority: 3 },
            { name: 'js/bundle', test: /src\/(?!view\/(spiritBaby|mini_game)|olderPet)/, priority: 2 },
            // last, or it would take along what the app itself uses
            { name: 'js/tumboBaby', test: /src\/view\/(spiritBaby|mini_game)/, priority: 1 },
          ],
        },
      },
    },
  },
  test: {
    include: ['src/**/*.test.ts', 'standin/**/*.test.ts'],
    silent: 'passed-only',
    setupFiles: 'scripts/patience.ts',
    testTimeout: 60_000,
    restoreMocks: true,
    // a busy machine may hold a frame back for seconds; the report names what needed a second try
    retry: 1,
    expect: { poll: { timeout: 30_000 } },
    // all pages share one process that draws, so more of them only slow each other down
    maxWorkers: 3,
    browser: {
      enabled: true,
      headless: true,
      screenshotFailures: false,
      provider: playwright({
        launchOptions: { executablePath: findChromium(), args: ['--autoplay-policy=no-user-gesture-required'] },
        // drawn without a graphics card, a frame takes as long as it has pixels
        contextOptions: { deviceScaleFactor: 0.25 },
      }),
      instances: [{ browser: 'chromium', viewport: { width: 1334, height: 750 } }],
    },
  },
})
