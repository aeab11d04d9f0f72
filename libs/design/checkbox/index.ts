export { Checkbox, type CheckboxProps } from './Checkbox'
export {
  getCheckboxDimensions,
  getCheckboxRadius,
  getCheckmarkSize,
  useZimCheckboxStyles,
  type CheckboxSize,
} from './styles'
