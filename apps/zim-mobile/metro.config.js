const { readFileSync } = require('node:fs')
const { resolve } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { arrangeScripts } = require('./webScripts')

const config = getDefaultConfig(__dirname)

// A browser parses a script again, as a whole, when an error is thrown and caught while the script itself still runs.
// react-native-web does that at its start, so the modules below start right after the scripts in which they came.
config.serializer.getRunModuleStatement = (id, prefix = '') =>
  `(typeof document==='object'?setTimeout:run=>run())(()=>${prefix}__r(${JSON.stringify(id)}));`

// Some packages hide a second copy for bundlers behind this condition. Half of their imports found that one anyway.
config.resolver.unstable_conditionsByPlatform.web.push('module')

// What `index.ts` imports first can run while a browser still reads the rest: the first requests leave that early.
const { getModulesRunBeforeMainModule } = config.serializer
config.serializer.getModulesRunBeforeMainModule = entry => [
  ...getModulesRunBeforeMainModule(entry),
  resolve(__dirname, 'src/app/startup/firstRequests.ts'),
]

const { customSerializer } = config.serializer
config.serializer.customSerializer = async (...args) => {
  const output = await customSerializer(...args)
  if (typeof output !== 'string') return output.artifacts ? arrangeScripts(output) : output
  return output.startsWith('{"artifacts"') ? JSON.stringify(arrangeScripts(JSON.parse(output))) : output
}

// Build values are written into the code, so what was built with others must not come from the cache. Nor must what an
// older plugin made.
const plugin = readFileSync(require.resolve('./directImports'), 'utf8')
config.cacheVersion = [config.cacheVersion, process.env.EXPO_PUBLIC_BUILD_VALUES, plugin].join(' ')

module.exports = config
