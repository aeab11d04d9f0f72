export { FadeInOut, type FadeInOutProps } from './FadeInOut'
