/** Browsers keep such taps from it by what `raiseShield` lays over it. */
// oxlint-disable-next-line no-restricted-imports
export { Pressable } from 'react-native'
