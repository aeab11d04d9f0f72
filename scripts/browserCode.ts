import { transformAsync, type PluginItem } from '@babel/core'
import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { resolve as resolvePath } from 'node:path'
import type { Plugin, Rolldown } from 'vite'
import app from '../apps/zim-mobile/package.json' with { type: 'json' }

// What the browser build, its development server and the tests have in common.

const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json']
const mainFields = ['module', 'main']

/** Browsers get `react-native-web` and the `.web` variant of each file. */
export const resolve = {
  alias: [{ find: /^react-native$/, replacement: 'react-native-web' }],
  mainFields,
  extensions,
}

/** How packages are bundled ahead, for the development server and the tests. */
export const packageOptions = {
  shimMissingExports: true,
  moduleTypes: { '.png': 'dataurl' },
  resolve: { extensions, mainFields },
} as const

/** What is bundled ahead: it loads several times faster. The packages left out have no such form for browsers. */
export const packages = Object.keys(app.dependencies)
  .filter(
    name =>
      !/^(expo|react-native(-(nitro|quick)-.*)?|@expo\/.*|@expo-google-fonts\/.*|.*\/datetimepicker)$/.test(
        name,
      ),
  )
  .concat('react-dom/client', 'react/compiler-runtime', 'react/jsx-runtime', 'react/jsx-dev-runtime')

/** Most files are as they were at the last build, and babel takes most of its time. */
const CACHE = resolvePath(import.meta.dirname, '../node_modules/.cache/babel')
const versions = readFileSync(resolvePath(import.meta.dirname, '../package-lock.json'))

const keepResults =
  (name: string, run: (source: string, path: string) => Promise<Result>) =>
  async (source: string, path: string): Promise<Result> => {
    const key = createHash('sha1').update(versions).update(name).update(path).update(source).digest('hex')
    const file = `${CACHE}/${key}.json`
    try {
      return JSON.parse(await readFile(file, 'utf8')) as Result
    } catch {
      const result = await run(source, path)
      await mkdir(CACHE, { recursive: true })
      // Others may build at the same time, and must not read half a file.
      await writeFile(`${file}.${process.pid}`, JSON.stringify(result))
      await rename(`${file}.${process.pid}`, file)
      return result
    }
  }

type Result = { code: string; map?: Rolldown.SourceMapInput } | null

/** Runs plugins of babel over our own files, but only those that have a use for them. */
export const babel = (name: string, code: RegExp, plugins: PluginItem[]): Plugin => ({
  name,
  enforce: 'pre',
  transform: {
    filter: { id: { include: /\.tsx?$/, exclude: /node_modules/ }, code },
    handler: keepResults(name + JSON.stringify(plugins), async (source, filename) => {
      const { code, map } =
        (await transformAsync(source, {
          filename,
          babelrc: false,
          configFile: false,
          sourceMaps: true,
          parserOpts: { plugins: ['typescript', 'jsx'] },
          plugins,
        })) ?? {}
      return code ? { code, map } : null
    }),
  },
})

const VIEWS = 'react-native-web'
const readViews = () => {
  const list = readFileSync(
    resolvePath(import.meta.dirname, `../node_modules/${VIEWS}/dist/index.js`),
    'utf8',
  )
  return new Map(
    [...list.matchAll(/default as (\w+) } from '\.(.*)'/g)].map(([, name = '', path]) => [
      name,
      `${VIEWS}/dist${path}`,
    ]),
  )
}

/**
 * Takes each of the platform's views and services from its own file. Through the list of them all, the start would bring
 * along what only later screens show.
 */
export const singleViews = (): Plugin => {
  const views = readViews()
  return {
    name: 'single-views',
    transform: {
      filter: { code: /\bfrom\s*["']react-native(-web)?["']/ },
      handler: code => ({
        code: code.replace(
          /\bimport\s*{([^}]*)}\s*from\s*["']react-native(?:-web)?["'];?/g,
          (statement, names: string) => {
            const parts = names.split(',').map(part => part.trim().split(/\s+as\s+/))
            const lines = parts
              .filter(([name]) => name)
              .map(([name = '', local = name]) => {
                const path = views.get(name)
                return path && `import ${local} from '${path}';`
              })
            return lines.every(Boolean) ? lines.join(' ') : statement
          },
        ),
        map: null,
      }),
    },
  }
}

/** Animations run in functions that have to be prepared. Phones get them as text too, which no browser has a use for. */
export const worklets = babel('worklets', /react-native-(reanimated|worklets)/, [
  ['react-native-worklets/plugin', { omitNativeOnlyData: true, substituteWebPlatformChecks: true }],
])
