export { IllustratedText } from './IllustratedText'
export { Illustration, type IllustrationContext, type IllustrationProps } from './Illustration'
