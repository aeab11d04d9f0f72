export { LoadingSpinner } from './LoadingSpinner'
