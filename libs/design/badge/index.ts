export { Badge, type BadgeProps } from './Badge'
export { useZimBadgeStyle, type BadgeEmphasis, type BadgeSize, type BadgeTone } from './useZimBadgeStyle'
