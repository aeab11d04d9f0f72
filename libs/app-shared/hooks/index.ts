export { useAndroidBackButton } from './useAndroidBackButton'
export { useBackgroundTimeout } from './useBackgroundTimeout'
export { useLanguageSelect } from '../components/useLanguageSelect'
