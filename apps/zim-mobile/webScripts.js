const { createHash } = require('node:crypto')

/** As many as most devices compile side by side. */
const START_SCRIPTS = 6
/** Less than this is not worth a request of its own. */
const SHORTEST_SHARED_SCRIPT = 50_000

/** The end of a module: its number, then the numbers of those that it needs. */
const MODULE_END = /,(\d+),(\[[\d,]*\]|\{[^{}]*(?:\{[^{}]*\})?\})\);\s*$/

const splitModules = source => source.split(/\n(?=__d\()/)

const readModules = ({ source }) =>
  splitModules(source).flatMap(code => {
    const [, id, needs] = MODULE_END.exec(code) ?? []
    return id ? [{ id, code, needs: needs.match(/\b\d+(?=[,\]}])/g) ?? [] }] : []
  })

/** Browsers keep a script for good, so its name has to change with its content. */
const makeScript = (model, name, source) => {
  const hash = createHash('md5').update(source).digest('hex')
  return { ...model, source, filename: model.filename.replace(/[^/]+(?=\.js$)/, `${name}-${hash}`) }
}

/**
 * A browser compiles each script on a thread of its own before it runs, and with the first line it compiles all functions
 * there. Otherwise they are compiled one by one while the user waits.
 */
const splitStart = entry => {
  const longest = entry.source.length / START_SCRIPTS
  const parts = [[]]
  let length = 0
  for (const code of splitModules(entry.source)) {
    if (length > longest * parts.length) parts.push([])
    parts.at(-1).push(code)
    length += code.length
  }
  return parts.map((part, index) =>
    makeScript(entry, `start${index + 1}`, `//# allFunctionsCalledOnLoad\n${part.join('\n')}`),
  )
}

/**
 * Modules that several lazy scripts need come in one long script. This makes one for each set of scripts that need the same,
 * and one of all that is short. Returns them with the lazy scripts that need them.
 */
const splitShared = (shared, lazyScripts) => {
  const modules = new Map(readModules(shared).map(module => [module.id, { ...module, users: [] }]))
  for (const script of lazyScripts) {
    const needed = new Set(readModules(script).flatMap(({ needs }) => needs))
    // A set goes on to what is added on the way.
    for (const id of needed) {
      const module = modules.get(id)
      module?.users.push(script)
      module?.needs.forEach(need => needed.add(need))
    }
  }
  const byUsers = new Map()
  for (const module of modules.values()) {
    const key = module.users.map(({ filename }) => filename).join()
    byUsers.set(key, [...(byUsers.get(key) ?? []), module])
  }
  const groups = [...byUsers.values()]
  const isLong = group => group.reduce((sum, { code }) => sum + code.length, 0) >= SHORTEST_SHARED_SCRIPT
  return [...groups.filter(isLong), groups.filter(group => !isLong(group)).flat()]
    .filter(group => group.length > 0)
    .map(group => ({
      script: makeScript(shared, 'shared', group.map(({ code }) => code).join('\n')),
      users: new Set(group.flatMap(({ users }) => users)),
    }))
}

/** Arranges the scripts of the web build for a quick start. `mountApp` loads shared ones with the first that needs them. */
exports.arrangeScripts = output => {
  const scripts = output.artifacts.filter(({ type }) => type === 'js')
  const find = name => scripts.find(({ filename }) => filename.includes(`/${name}-`))
  const [runtime, shared] = [find('__expo-metro-runtime'), find('__common')]
  const entry = scripts.find(script => !script.metadata.isAsync && script !== runtime && script !== shared)
  // Source maps are for looking into a build, where everything should stay in its place.
  if (!runtime || !entry || output.artifacts.some(({ type }) => type === 'map')) return output

  const lazyScripts = scripts.filter(script => script.metadata.isAsync)
  const groups = shared ? splitShared(shared, lazyScripts) : []
  const toPath = ({ filename }) => `/${filename}`
  const needs = lazyScripts.map(lazy => [
    toPath(lazy),
    groups.filter(({ users }) => users.has(lazy)).map(({ script }) => toPath(script)),
  ])
  const table = JSON.stringify(Object.fromEntries(needs.filter(([, paths]) => paths.length > 0)))
  const start = [
    makeScript(runtime, 'runtime', `${runtime.source}\nglobalThis.__sharedScripts=${table};`),
    ...splitStart(entry),
  ]
  for (const { script } of groups) script.metadata = { ...script.metadata, isAsync: true }
  const others = output.artifacts.filter(artifact => ![runtime, entry, shared].includes(artifact))
  // The page loads the scripts of the start in this order.
  const artifacts = [...start, ...groups.map(({ script }) => script), ...others]
  for (const { metadata } of artifacts) metadata.requires = []
  return { ...output, artifacts }
}
