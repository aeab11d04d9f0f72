export { useKeyboardController } from '@veltra/platform/keyboardController'
export { useKeyboardHeight } from '../KeyboardHeight'
export { KeyboardAwareScreen } from './KeyboardAwareScreen'
