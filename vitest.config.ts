import { transformAsync } from '@babel/core'
import { defineConfig, type Plugin } from 'vitest/config'
import app from './apps/zim-mobile/package.json' with { type: 'json' }

/** Animations run in functions that a babel plugin has to prepare; only files that use them pay for it. */
const worklets: Plugin = {
  name: 'worklets',
  enforce: 'pre',
  transform: {
    filter: {
      id: { include: /\.tsx?$/, exclude: /node_modules/ },
      code: /react-native-(reanimated|worklets)/,
    },
    async handler(source, filename) {
      const { code, map } =
        (await transformAsync(source, {
          filename,
          babelrc: false,
          configFile: false,
          sourceMaps: true,
          parserOpts: { plugins: ['typescript', 'jsx'] },
          plugins: ['react-native-worklets/plugin'],
        })) ?? {}
      return code ? { code, map } : null
    },
  },
}

// Prebundled packages load several times faster, and find react-native-web in place of react-native.
const prebundled = Object.keys(app.dependencies)
  .filter(name => !/^(expo|react-native|@expo\/.*|@expo-google-fonts\/.*|.*\/datetimepicker)$/.test(name))
  .concat('@testing-library/react', 'react-dom/client', 'react/jsx-runtime', 'react/jsx-dev-runtime')

const webExtensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json']

export default defineConfig({
  test: {
    projects: [
      {
        plugins: [worklets],
        resolve: {
          alias: [{ find: /^react-native$/, replacement: 'react-native-web' }],
          mainFields: ['module', 'main'],
          extensions: webExtensions,
        },
        define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
        test: {
          name: 'app',
          environment: 'jsdom',
          // Loads jsdom once a thread, where others load it once a file: three times as fast.
          pool: 'vmThreads',
          vmMemoryLimit: '1GB',
          include: ['{apps/zim-mobile,libs,scripts}/**/*.test.{ts,tsx}'],
          setupFiles: ['scripts/test/setup.ts'],
          deps: {
            optimizer: {
              client: {
                enabled: true,
                include: prebundled,
                extensions: ['.png'],
                rolldownOptions: {
                  shimMissingExports: true,
                  moduleTypes: { '.png': 'dataurl' },
                  resolve: { extensions: webExtensions, mainFields: ['module', 'main'] },
                },
              },
            },
          },
        },
      },
      {
        test: { name: 'sandbox', environment: 'node', include: ['apps/sandbox/**/*.test.ts'] },
      },
      {
        test: {
          name: 'journeys',
          environment: 'node',
          include: ['e2e/*.journey.ts'],
          testTimeout: 60_000,
        },
      },
    ],
  },
})
