export { EmptyState, type EmptyStateContainerProps, type EmptyStateProps } from './EmptyState'
export { GenericErrorScreen, type GenericErrorScreenProps } from './GenericErrorScreen'
