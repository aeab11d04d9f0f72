export { ProgressBar, type FoundationProgressBarProps } from './ProgressBar'
export { ProgressPie, type FoundationProgressPieProps } from './ProgressPie'
export { useProgressBarColors } from './useProgressBarColors'
