const { createHash } = require('node:crypto')

/** Less than this is not worth a request of its own. */
const SHORTEST_SHARED_SCRIPT = 50_000

/** The end of a module: its number, then the numbers of those that it needs. */
const MODULE_END = /,(\d+),(\[[\d,]*\]|\{[^{}]*(?:\{[^{}]*\})?\})\);\s*$/
/** Starts a module that runs by itself. */
const RUN = /^.*__r\((\d+)\)\);$/gm

const readModules = ({ source }) =>
  source
    .replaceAll(RUN, '')
    .split(/\n(?=__d\()/)
    .map(code => {
      const [, id, needs] = MODULE_END.exec(code) ?? []
      if (!id) throw new Error(`This is no module: ${code.slice(0, 200)}`)
      return { id, code, needs: needs.match(/\b\d+(?=[,\]}])/g) ?? [] }
    })

/** Browsers keep a script for good, so its name has to change with its content. */
const makeScript = (model, name, source) => {
  const hash = createHash('md5').update(source).digest('hex')
  return { ...model, source, filename: model.filename.replace(/[^/]+(?=\.js$)/, `${name}-${hash}`) }
}

/** Takes the module out of the map, and all that it needs. */
const takeWithNeeds = (modules, id) => {
  const taken = []
  const needed = new Set([id])
  // A set goes on to what is added on the way.
  for (const next of needed) {
    const module = modules.get(next)
    if (!module) continue
    modules.delete(next)
    taken.push(module.code)
    module.needs.forEach(need => needed.add(need))
  }
  return taken
}

/**
 * A script for each module that runs by itself, with all that it needs: the first one runs while the browser still reads the
 * others.
 */
const splitStart = entry => {
  const modules = new Map(readModules(entry).map(module => [module.id, module]))
  return [...entry.source.matchAll(RUN)].map(([run, id], index) =>
    makeScript(entry, `start${index + 1}`, [...takeWithNeeds(modules, id), run].join('\n')),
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
