import { createAction } from '@veltra/framework/createAction'

/** Without a token the held one is dropped. */
export const setAuthToken = createAction('WEB_SOCKET/SET_AUTH_TOKEN', (authToken?: string | null) => ({
  authToken: authToken ?? null,
}))
export const setEquitiesDataToken = createAction(
  'WEB_SOCKET/SET_EQUITIES_DATA_TOKEN',
  (equitiesDataToken?: string | null) => ({ equitiesDataToken: equitiesDataToken ?? null }),
)
