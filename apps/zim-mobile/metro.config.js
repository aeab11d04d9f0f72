const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Modules run when they are first used, so that the first screen doesn't wait for those of the others.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

// A browser parses a script again, as a whole, when an error is thrown and caught while the script itself still runs.
// react-native-web does that at its start, so the app starts right after the script in which it came.
config.serializer.getRunModuleStatement = (id, prefix = '') =>
  `(typeof document==='object'?queueMicrotask:run=>run())(()=>${prefix}__r(${JSON.stringify(id)}));`

// The values that a build is made with are written into its modules; other values need other modules.
config.cacheVersion = process.env.EXPO_PUBLIC_BUILD_VALUES

module.exports = config
