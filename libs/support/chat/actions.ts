import { createAction } from '@veltra/framework/createAction'

/** Opens the chat with support. */
export const openZendesk = createAction('IN_APP_SUPPORT/OPEN')
