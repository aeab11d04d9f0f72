export { EmptyState, type EmptyStateContainerProps, type EmptyStateProps } from './EmptyState'
export { EmptyTabOverview, type EmptyTabOverviewProps } from './EmptyTabOverview'
export { GenericErrorScreen, type GenericErrorScreenProps } from './GenericErrorScreen'
