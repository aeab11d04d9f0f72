const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// Build values are written into the code, so what was built with others must not come from the cache.
config.cacheVersion = `${config.cacheVersion} ${process.env.EXPO_PUBLIC_BUILD_VALUES ?? ''}`

module.exports = config
