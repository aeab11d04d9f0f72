const { createHash } = require('node:crypto')

/** As many as most devices compile side by side. */
const START_SCRIPTS = 6

/** The end of a module: its number, then the numbers of those that it needs. */
const MODULE_END = /,(\d+),(\[[\d,]*\]|\{[^{}]*(?:\{[^{}]*\})?\})\);$/gm

const listModules = source => [...source.matchAll(MODULE_END)].map(([, id]) => id)
const listNeeds = source =>
  [...source.matchAll(MODULE_END)].flatMap(([, , needs]) => needs.match(/\b\d+(?=[,\]}])/g) ?? [])

/** Browsers keep a script for good, so its name has to change with its content. */
const rename = (script, source, name) => {
  const hash = createHash('md5').update(source).digest('hex')
  return { ...script, source, filename: script.filename.replace(/[^/]+(?=\.js$)/, `${name}-${hash}`) }
}

/**
 * A browser compiles each script on a thread of its own before it runs, and with the first line it compiles all functions
 * there. Otherwise they are compiled one by one while the user waits.
 */
const splitStart = entry => {
  const modules = entry.source.split(/\n(?=__d\()/)
  const longest = entry.source.length / START_SCRIPTS
  const parts = [[]]
  let length = 0
  for (const code of modules) {
    if (length > longest * parts.length) parts.push([])
    parts.at(-1).push(code)
    length += code.length
  }
  return parts.map((part, index) =>
    rename(entry, `//# allFunctionsCalledOnLoad\n${part.join('\n')}`, `start${index + 1}`),
  )
}

/**
 * Arranges the scripts of the web build for a quick start. Modules that several lazily loaded parts share come in a script
 * of their own, which every page would load at its start; `mountApp` loads it with the first part that needs it.
 */
exports.arrangeScripts = output => {
  const scripts = output.artifacts.filter(({ type }) => type === 'js')
  const isNamed = name => script => script.filename.includes(`/${name}-`)
  const [runtime, shared] = [scripts.find(isNamed('__expo-metro-runtime')), scripts.find(isNamed('__common'))]
  const entry = scripts.find(script => !script.metadata.isAsync && script !== runtime && script !== shared)
  // Source maps are for looking into a build, where everything should stay in its place.
  if (!runtime || !entry || output.artifacts.some(({ type }) => type === 'map')) return output

  const sharedModules = new Set(shared && listModules(shared.source))
  const lazy = scripts.filter(script => script.metadata.isAsync)
  const users = lazy.filter(({ source }) => listNeeds(source).some(id => sharedModules.has(id)))
  const toPath = ({ filename }) => `/${filename}`
  const sharing = JSON.stringify({ path: shared && toPath(shared), users: users.map(toPath) })
  const start = [
    rename(runtime, `${runtime.source}\nglobalThis.__sharedScript=${sharing};`, 'runtime'),
    ...splitStart(entry),
  ]
  const others = output.artifacts.filter(artifact => artifact !== runtime && artifact !== entry)
  if (shared) shared.metadata.isAsync = true
  // The page loads the scripts in this order.
  for (const { metadata } of [...start, ...others]) metadata.requires = []
  return { ...output, artifacts: [...start, ...others] }
}
