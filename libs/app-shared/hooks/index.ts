export { useAndroidBackButton } from './useAndroidBackButton'
export { useBackgroundTimeout } from './useBackgroundTimeout'
export { useClipboardText } from './useClipboardText'
export { useLanguageSelect } from '../components/useLanguageSelect'
