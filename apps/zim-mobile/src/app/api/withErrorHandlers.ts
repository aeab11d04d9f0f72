import { recordError } from '@veltra/app-shared/recordError'

type Handlers = typeof import('./handleApiError')

/**
 * Loads what deals with failures when something first fails, since no start needs it. Never fails itself. The first
 * requests can fail before the app's packages are there, without which there is no store.
 */
export const withErrorHandlers = (use: (handlers: Handlers) => unknown) =>
  import('../modules')
    .then(() => import('./handleApiError'))
    .then(use)
    .catch(recordError)
