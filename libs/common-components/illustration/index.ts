export { Illustration, type IllustrationContext, type IllustrationProps } from './Illustration'
