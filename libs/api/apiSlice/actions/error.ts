import { createAction } from '@veltra/framework/createAction'

export interface ApiErrorOptions {
  /** Shows the error as a toast instead of an alert. */
  useToast?: boolean
  /** Only keeps the error, for screens that tell of it in its place. */
  isSilent?: boolean
}

/** Without an error, the one of this context is cleared. */
export const setApiError = createAction(
  'API/ERROR',
  (context: string, error?: { message: string }, options?: ApiErrorOptions) => ({ context, error, options }),
)
