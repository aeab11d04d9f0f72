export { Pill, type PillProps } from './Pill'
export { usePillStyles, type PillSize } from './usePillStyles'
