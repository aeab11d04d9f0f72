const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A browser parses a script again, as a whole, when an error is thrown and caught while the script itself still runs.
// react-native-web does that at its start, so the app starts right after the script in which it came.
config.serializer.getRunModuleStatement = (id, prefix = '') =>
  `(typeof document==='object'?queueMicrotask:run=>run())(()=>${prefix}__r(${JSON.stringify(id)}));`

// The values that a build is made with are written into its modules; other values need other modules.
config.cacheVersion = process.env.EXPO_PUBLIC_BUILD_VALUES

module.exports = config
