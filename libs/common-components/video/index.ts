export { YoutubeContainer } from './YoutubeContainer'
