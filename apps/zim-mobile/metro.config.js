const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A browser parses a script again, as a whole, when an error is thrown and caught while the script itself still runs.
// react-native-web does that at its start, so the app starts right after the script in which it came.
config.serializer.getRunModuleStatement = (id, prefix = '') =>
  `(typeof document==='object'?queueMicrotask:run=>run())(()=>${prefix}__r(${JSON.stringify(id)}));`

// Build values are written into the code, so what was built with others must not come from the cache.
config.cacheVersion = `${config.cacheVersion} ${process.env.EXPO_PUBLIC_BUILD_VALUES ?? ''}`

module.exports = config
