export { Button, type ButtonProps } from './Button'
export { useZimButtonColors, type ButtonEmphasis, type ButtonTone } from './colors'
export type { ButtonDirection, ButtonSize } from './sizes'
