export { useAndroidBackButton } from './useAndroidBackButton'
export { useBackgroundTimeout } from './useBackgroundTimeout'
