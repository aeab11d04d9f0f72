export { CircleIcon, CircleIconText, type CircleIconProps, type CircleIconTextProps } from './CircleIcon'
export { useCircleIconStyles, type CircleIconSize, type CircleIconTone } from './useCircleIconStyles'
