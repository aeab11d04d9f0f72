export { LabelWithTooltip, type LabelWithTooltipProps } from './LabelWithTooltip'
