export {
  AnimatedFormattedNumber,
  AnimatedFormattedNumberVDS,
  type AnimatedFormattedNumberProps,
  type AnimatedFormattedNumberVDSProps,
} from './AnimatedFormattedNumber'
export { AnimatedTextUpdate, type AnimatedTextUpdateProps } from './AnimatedTextUpdate'
