module.exports = api => {
  const isWeb = api.caller(caller => caller?.platform === 'web')
  // Phones run animations on a thread of their own and get their functions as text too; a browser has no use for that.
  const worklets = [
    'react-native-worklets/plugin',
    { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
  ]
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: isWeb ? [worklets, './directImports'] : [],
  }
}
