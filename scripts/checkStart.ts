import { build, type Plugin, type Rolldown } from 'vite'
import { resolve, singleViews } from './browserCode'
import { APP, toPath, type Run } from './run'

/** What a browser reads and runs before it shows anything: no module that a rule finds, but those it allows. */
const RULES: { finds: RegExp; allows: RegExp; advice: string }[] = [
  {
    finds: /\/features\/.*\/(screens|components)\/.*\.tsx?$/,
    allows: /\/markets\/home\/(screens\/HomeScreen|components\/)/,
    advice: 'Only the first screen comes at once. Load others with lazyScreen, as stacks.ts does.',
  },
  {
    finds: /[./]effects\.ts$/,
    allows:
      /\/app\/startup\/|\/auth\/state\/(session|signOut)\.|\/authentication\/csrfAuth|\/framework\/|\/app-shared\/(appShared|flags)\/|\/market-data\/assets|\/firstFavorites\./,
    advice:
      "Effects come after the first screen. List them in their feature's effects.ts, which is loaded then.",
  },
  {
    finds: /\/api\/operations\//,
    allows: /\/(markets|marketRecords|operationsOf|sessions|zendesk)\.ts$/,
    advice: 'Requests come with the effects that send them. A slice or a selector uses only their types.',
  },
  {
    finds: /\/exports\/(Animated|FlatList|Image|Modal|SectionList|Switch|TextInput|VirtualizedList)\//,
    allows: /^$/,
    advice: 'The first screen does without these large views. Load what shows them with lazyPart.',
  },
  {
    finds: /^node_modules\//,
    allows: new RegExp(
      `^node_modules/(${[
        '@expo-google-fonts',
        '@noble/hashes',
        '@react-navigation',
        '@tanstack/react-query',
        'compare-versions',
        'es-toolkit',
        'i18next',
        'react',
        'react-dom',
        'react-i18next',
        'react-native-safe-area-context',
        'react-native-web',
        'react-redux',
        'redux',
        'redux-persist',
        'redux-saga',
        'reselect',
        'rxjs',
      ].join('|')})/`,
    ),
    advice: 'A library makes every start slower. Load what needs it with import().',
  },
]

type Module = { path: string; importers: string[] }

const isOwn = (path: string) => !path.startsWith('node_modules/')

/** The scripts of an entry and all that it imports, however far away. */
function findStart(bundle: Rolldown.OutputBundle): Rolldown.OutputChunk[] {
  const files = new Set(
    Object.keys(bundle).filter(name => 'isEntry' in bundle[name]! && bundle[name].isEntry),
  )
  const chunks: Rolldown.OutputChunk[] = []
  // A set goes on to what is added on the way.
  for (const name of files) {
    const chunk = bundle[name]
    if (chunk?.type !== 'chunk') continue
    chunks.push(chunk)
    chunk.imports.forEach(file => files.add(file))
  }
  return chunks
}

/** The modules of the start that our own code imports; what a library brings along is its own affair. */
async function readStart(): Promise<Module[]> {
  const modules: Module[] = []
  const reader: Plugin = {
    name: 'start-reader',
    generateBundle(_options, bundle) {
      const ids = findStart(bundle).flatMap(chunk =>
        Object.keys(chunk.modules).filter(id => chunk.modules[id]?.renderedLength),
      )
      const start = new Set(ids)
      for (const id of ids) {
        const importers = this.getModuleInfo(id)
          ?.importers.filter(importer => start.has(importer))
          .map(toPath)
        modules.push({ path: toPath(id), importers: importers?.filter(isOwn) ?? [] })
      }
    },
  }
  await build({
    configFile: false,
    root: APP,
    logLevel: 'error',
    plugins: [singleViews(), reader],
    resolve,
    define: { __DEV__: 'false', 'process.env.EXPO_OS': '"web"' },
    build: {
      write: false,
      minify: false,
      rolldownOptions: {
        input: 'index.ts',
        checks: { pluginTimings: false, ineffectiveChunkOptimization: false },
        output: { strictExecutionOrder: true },
      },
    },
  })
  return modules.filter(({ path, importers }) => isOwn(path) || importers.length > 0)
}

const complain = (modules: Module[]) =>
  RULES.flatMap(({ finds, allows, advice }) => {
    const found = modules.filter(({ path }) => finds.test(path) && !allows.test(path))
    const lines = found.map(({ path, importers }) => `  ${path}, imported by ${importers.join(' and ')}`)
    return lines.length > 0 ? [`Not at the start of the app, please:\n${lines.join('\n')}\n${advice}`] : []
  }).join('\n\n')

/** Keeps the start quick while features grow. */
export async function checkStart(): Promise<Run> {
  const begin = performance.now()
  const output = await readStart().then(complain, String)
  return { ok: output === '', output, seconds: (performance.now() - begin) / 1000 }
}
