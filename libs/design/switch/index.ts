export { Switch, type SwitchProps } from './Switch'
export { useZimSwitchStyles, type SwitchSize } from './styles'
