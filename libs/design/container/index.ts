export { ActiveContainer, Container } from './Container'
export type { ContainerProps } from './ContainerBox'
export { ShadowView, type Shadow, type ShadowViewProps } from './ShadowView'
export {
  useContainerBackgroundColor,
  useContainerShadow,
  useContainerStyle,
  type ContainerPadding,
  type Elevation,
} from './styles'
