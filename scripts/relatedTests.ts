import { dirname, resolve as resolvePath } from 'node:path'
import { build } from 'vite'
import { packageOptions, resolve } from './browserCode'
import { ROOT, toPath } from './run'
import { listFiles } from './textTables'

const isTest = (path: string) => /\.test\.tsx?$/.test(path)

/** What each test is run with, and the whole repo. */
const CONCERNS_ALL = /^\.$|(^|\/)package(-lock)?\.json$|^vitest\.config|^scripts\/(browserCode|test\/)/

/** A text breaks no screen but those that show it, though each start brings all texts along. */
const isText = (path: string) => path.endsWith('/texts/en.json')

/** What the tests of screens start with, whatever they are about. */
const isWholeApp = (path: string) =>
  /^(apps\/zim-mobile\/src\/(testing|app\/(features|modules))|libs\/testing\/packages)\.ts$/.test(path)

/** What is tested together: a whole feature, elsewhere a folder. */
const getHome = (path: string) => /^apps\/zim-mobile\/src\/features\/[^/]+/.exec(path)?.[0] ?? dirname(path)

type Importers = ReadonlyMap<string, readonly string[]>

/** Who imports each file, at once and lazily. */
async function readImporters(tests: readonly string[]): Promise<{ plain: Importers; lazy: Importers }> {
  const plain = new Map<string, string[]>()
  const lazy = new Map<string, string[]>()
  await build({
    configFile: false,
    root: ROOT,
    logLevel: 'error',
    resolve,
    plugins: [
      {
        name: 'importers',
        moduleParsed({ id, importedIds, dynamicallyImportedIds }) {
          const importer = toPath(id)
          const add = (path: string, importers: Map<string, string[]>) =>
            importers.set(path, [...(importers.get(path) ?? []), importer])
          for (const path of importedIds.map(toPath)) {
            add(path, isText(path) || isWholeApp(importer) ? lazy : plain)
          }
          // What a test itself loads it certainly tests.
          for (const path of dynamicallyImportedIds.map(toPath)) add(path, isTest(importer) ? plain : lazy)
        },
      },
    ],
    build: {
      write: false,
      minify: false,
      rolldownOptions: {
        input: tests.map(path => resolvePath(ROOT, path)),
        external: id => !/^([./]|@veltra\/)/.test(id),
        moduleTypes: packageOptions.moduleTypes,
        treeshake: false,
        checks: { pluginTimings: false, ineffectiveChunkOptimization: false },
      },
    },
  })
  return { plain, lazy }
}

const findAll = (files: readonly string[], ...importers: readonly Importers[]): ReadonlySet<string> => {
  const found = new Set(files)
  // A set goes on to what is added on the way.
  for (const file of found) {
    importers.forEach(map => map.get(file)?.forEach(importer => found.add(importer)))
  }
  return found
}

/**
 * The tests in the folder or feature of these files, and those of their direct users. All tests that reach a file of a lib would
 * take minutes; `npm test` has them.
 */
export async function findRelatedTests(files: readonly string[]): Promise<string[]> {
  const tests = ['apps', 'libs', 'scripts'].flatMap(listFiles).filter(isTest)
  if (files.some(file => CONCERNS_ALL.test(file))) return tests
  const { plain, lazy } = await readImporters(tests)
  const reached = findAll(files, plain, lazy)
  const homes = new Set(files.map(getHome))
  const users = files.flatMap(file => plain.get(file) ?? [])
  const besideUsers = users.flatMap(user =>
    (plain.get(user) ?? []).filter(test => dirname(test) === dirname(user)),
  )
  const close = new Set([...files, ...users, ...besideUsers])
  return tests.filter(test => close.has(test) || (homes.has(getHome(test)) && reached.has(test)))
}
