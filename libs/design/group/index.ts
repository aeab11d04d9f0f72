export { Group, type GroupProps } from './Group'
export { HorizontalGroup, type HorizontalGroupProps } from './HorizontalGroup'
