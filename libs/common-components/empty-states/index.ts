export { EmptyState, type EmptyStateContainerProps, type EmptyStateProps } from './EmptyState'
export { EmptyTabOverview, type EmptyTabOverviewProps } from './EmptyTabOverview'
export { ErrorState, type ErrorStateContainerProps, type ErrorStateProps } from './ErrorState'
export { GenericErrorScreen, type GenericErrorScreenProps } from './GenericErrorScreen'
