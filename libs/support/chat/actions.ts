import { createAction } from '@veltra/framework/createAction'

/** For whom a token tells who the user is. */
type ChatApp = 'web'

/** Opens the chat with support. */
export const openZendesk = createAction('IN_APP_SUPPORT/OPEN')
/** The chat shows, or can't be shown. */
export const openZendeskSettled = createAction('IN_APP_SUPPORT/OPEN_SETTLED')

export const getZendeskJWT = createAction('IN_APP_SUPPORT/GET_JWT', (app: ChatApp) => ({ app }))
export const loadZendeskJWT = createAction('IN_APP_SUPPORT/LOAD_JWT', (app: ChatApp) => ({ app }))
/** Without a token, the last one is cleared. */
export const setZendeskJWT = createAction('IN_APP_SUPPORT/SET_JWT', (jwt?: string) => ({ jwt }))
/** Without an error, the last one is cleared. */
export const setZendeskError = createAction('IN_APP_SUPPORT/SET_ERROR', (error?: string) => ({ error }))
