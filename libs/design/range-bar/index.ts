export { RangeBar, type RangeBarProps } from './RangeBar'
export { RangeBarLabel } from './RangeBarLabel'
