export { ButtonGroup, type ButtonGroupProps } from './ButtonGroup'
export { ButtonRow, type ButtonRowProps } from './ButtonRow'
