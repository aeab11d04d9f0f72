const { resolve } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A browser parses a script again, as a whole, when an error is thrown and caught while the script itself still runs.
// react-native-web does that at its start, so the app starts right after the script in which it came. Each of its modules
// that run by themselves has a turn of its own, so that the first one's requests leave before the app's code runs.
config.serializer.getRunModuleStatement = (id, prefix = '') =>
  `(typeof document==='object'?setTimeout:run=>run())(()=>${prefix}__r(${JSON.stringify(id)}));`

const { getModulesRunBeforeMainModule } = config.serializer
config.serializer.getModulesRunBeforeMainModule = entry => [
  ...getModulesRunBeforeMainModule(entry),
  resolve(__dirname, 'src/app/startup/firstRequests.ts'),
]

// Modules that several lazily loaded parts share come in a script of their own, which every page would load at its
// start. Only those parts need it, so `mountApp` loads it with the first of them.
const { customSerializer } = config.serializer
const deferSharedScript = output => {
  const find = name => output.artifacts?.find(({ filename }) => filename.includes(`/${name}-`))
  const [shared, runtime] = [find('__common'), find('__expo-metro-runtime')]
  if (!shared || !runtime) return output
  shared.metadata.isAsync = true
  runtime.source += `\nglobalThis.__sharedScript=${JSON.stringify(`/${shared.filename}`)};`
  return output
}
config.serializer.customSerializer = async (...args) => {
  const output = await customSerializer(...args)
  if (typeof output !== 'string') return deferSharedScript(output)
  return output.startsWith('{"artifacts"') ? JSON.stringify(deferSharedScript(JSON.parse(output))) : output
}

// Build values are written into the code, so what was built with others must not come from the cache.
config.cacheVersion = `${config.cacheVersion} ${process.env.EXPO_PUBLIC_BUILD_VALUES ?? ''}`

module.exports = config
