import { recordError } from '@veltra/app-shared/recordError'

type Handlers = typeof import('./handleApiError')

/** Loads what deals with failures when something first fails, since no start needs it. Never fails itself. */
export const withErrorHandlers = (use: (handlers: Handlers) => unknown) =>
  import('./handleApiError').then(use).catch(recordError)
