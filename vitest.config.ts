import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'
import { packageOptions, packages, resolve, worklets } from './scripts/browserCode.ts'

export default defineConfig({
  test: {
    // More would wait for the other checks, and with them take more than 8 GB of memory.
    maxWorkers: Math.min(4, availableParallelism()),
    vmMemoryLimit: '500MB',
    projects: [
      {
        plugins: [worklets],
        resolve,
        define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
        test: {
          name: 'app',
          // Whole screens take their time on a busy machine.
          testTimeout: 20_000,
          environment: 'jsdom',
          // Loads jsdom once a thread, where others load it once a file: three times as fast.
          pool: 'vmThreads',
          include: ['{apps/zim-mobile,libs}/**/*.test.{ts,tsx}'],
          setupFiles: ['scripts/test/setup.ts'],
          deps: {
            optimizer: {
              client: {
                enabled: true,
                include: [...packages, '@testing-library/react'],
                extensions: ['.png'],
                rolldownOptions: packageOptions,
              },
            },
          },
        },
      },
      {
        test: {
          name: 'sandbox',
          testTimeout: 20_000,
          environment: 'node',
          include: ['{apps/sandbox,scripts}/**/*.test.ts'],
          setupFiles: ['scripts/test/patience.ts'],
        },
      },
      {
        test: {
          name: 'journeys',
          environment: 'node',
          include: ['e2e/**/*.journey.ts'],
          testTimeout: 120_000,
          // Each file has a browser of its own already. With more pages at once, all of them wait for the processor.
          maxConcurrency: 2,
        },
      },
    ],
  },
})
