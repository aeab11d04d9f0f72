import react from '@vitejs/plugin-react'
import { resolve as resolvePath } from 'node:path'
import { defineConfig, type Plugin, type Rolldown } from 'vite'
import manifest from './app.json' with { type: 'json' }
import { babel, packageOptions, packages, resolve, singleViews, worklets } from '../../scripts/browserCode.ts'
import { chartPage } from '../../scripts/chartPage.ts'
import { collectNotices } from '../../scripts/notices.ts'
import { webFonts } from '../../scripts/webFonts.ts'

const FIRST_REQUESTS = 'firstRequests'

/** The second holds what runs last, and gets its name from the folder. */
const START_FILES = new Set(['start', 'zim-mobile'])

const SHARED = { minShareCount: 3, maxModuleSize: 10_000 }

/** What many screens share, as far as one of them needs it: the first market waits for nothing of all others. */
const sharedWith = (name: string, file: string): Rolldown.CodeSplittingGroup => {
  const needs = new Set([resolvePath(import.meta.dirname, file)])
  return {
    debugName: name,
    name: (id, modules) => {
      // A set goes on to what is added on the way.
      if (needs.size === 1) {
        for (const need of needs) modules.getModuleInfo(need)?.importedIds.forEach(next => needs.add(next))
      }
      return needs.has(id) ? name : null
    },
    ...SHARED,
  }
}

/** The first requests have a script of their own: they leave while the browser still reads the rest. */
const firstRequestsFirst: Plugin = {
  name: 'first-requests',
  apply: 'build',
  transformIndexHtml: (_page, { bundle = {} }) =>
    Object.values(bundle)
      .filter(file => file.type === 'chunk' && file.isEntry && file.name === FIRST_REQUESTS)
      .map(({ fileName }) => ({
        tag: 'script',
        attrs: { type: 'module', crossorigin: true, src: `/${fileName}` },
      })),
}

/**
 * A browser compiles a file that begins so while it arrives, each in a thread of its own, instead of every function when it is
 * first called.
 */
const COMPILED_ON_ARRIVAL = '//# allFunctionsCalledOnLoad\n'

const startCompiledOnArrival: Plugin = {
  name: 'start-compiled-on-arrival',
  apply: 'build',
  generateBundle: {
    // Others write before the first line too.
    order: 'post',
    handler: (_options, bundle) => {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk' && START_FILES.has(file.name)) file.code = COMPILED_ON_ARRIVAL + file.code
      }
    },
  },
}

/** Most packages, the fonts and the icons may be handed on only together with their notice. */
const notices: Plugin = {
  name: 'notices',
  apply: 'build',
  generateBundle(_options, bundle) {
    const files = Object.values(bundle).flatMap(file => (file.type === 'chunk' ? file.moduleIds : []))
    this.emitFile({ type: 'asset', fileName: 'notices.md', source: collectNotices(files) })
  },
}

/** How browsers get the app: built by `npm start`, and served with hot reload by `npm run dev`. */
export default defineConfig(({ command }) => ({
  plugins: [
    // Takes most of the time of a build; hot reload does without.
    command === 'build' && babel('react-compiler', /\buse[A-Z]|\/>|<\//, ['babel-plugin-react-compiler']),
    worklets,
    webFonts,
    react(),
    command === 'build' && singleViews(),
    firstRequestsFirst,
    startCompiledOnArrival,
    chartPage,
    notices,
  ],
  resolve,
  define: {
    __DEV__: JSON.stringify(command === 'serve'),
    global: 'globalThis',
    'process.env.EXPO_OS': '"web"',
    'process.env.APP_MANIFEST': JSON.stringify(JSON.stringify(manifest.expo)),
    'process.env.EXPO_PUBLIC_BUILD_VALUES': JSON.stringify(process.env.EXPO_PUBLIC_BUILD_VALUES ?? ''),
    'process.env.EXPO_PUBLIC_SANDBOX_PORT': JSON.stringify(process.env.EXPO_PUBLIC_SANDBOX_PORT ?? ''),
  },
  // Browsers read a long text faster than as much code.
  json: { stringify: true, namedExports: false },
  optimizeDeps: {
    include: [...packages, 'lightweight-charts', 'trading-signals'],
    rolldownOptions: packageOptions,
  },
  build: {
    emptyOutDir: true,
    reportCompressedSize: false,
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      checks: { pluginTimings: false, ineffectiveChunkOptimization: false },
      input: {
        index: 'index.html',
        [FIRST_REQUESTS]: 'src/app/firstRequests.ts',
      },
      output: {
        // Packages register themselves when they are imported.
        strictExecutionOrder: true,
        codeSplitting: {
          groups: [
            // One file a language. English comes while the browser reads the scripts.
            {
              debugName: 'texts',
              name: id => /[\\/](?:texts|languages)[\\/](\w+)\.json$/.exec(id)?.[1] ?? null,
              priority: 3,
            },
            { name: FIRST_REQUESTS, test: /firstRequests\.ts$/, priority: 2 },
            // Three large files.
            { name: 'start', tags: ['$initial'], priority: 1, maxSize: 1_300_000 },
            // The rest comes in few files: hundreds of small ones hold up a screen on a slow connection. First what the
            // app loads by itself, with all that this needs.
            {
              name: 'second',
              test: /effects\.ts$|\/(LaterParts|TopBannerStack|Trendline)\.tsx$|\/home\/later\/index\.ts$/i,
            },
            sharedWith('market', 'src/features/markets/details/screens/MarketDetails.tsx'),
            sharedWith('chart', '../../libs/charts/technical/MarketChart.tsx'),
            sharedWith('ticket', 'src/features/orders/ticket/OrderFormContainer.tsx'),
            { name: 'shared', ...SHARED },
          ],
        },
      },
    },
  },
}))
