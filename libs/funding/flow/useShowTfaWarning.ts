import { toCome } from '@veltra/framework/toCome'

/** Whether a withdrawal begins with the advice to set up a second factor. */
export const useShowTfaWarning: () => boolean = toCome('Advice on second factors', () => false)
