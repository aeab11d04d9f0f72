import { createAction } from '@veltra/framework/createAction'

/** Other addresses than the build's, which a developer can set. */
export interface ApiOverride {
  readonly enabled: boolean
  readonly siteUrl?: string
  readonly wsUrl?: string
  readonly wsPrivateUrl?: string
  readonly wsFrontendUrl?: string
  /** The pair of access headers. */
  readonly cfId?: string
  readonly cfSecret?: string
  readonly futuresUrl?: string
  readonly futuresWsUrl?: string
}

const toUrl = (url?: string) => ({ url })

/** Has the app start again with the other exchange, or with the build's own. */
export const setApiOverrideEnabled = createAction(
  'API/SET_API_OVERRIDE_SET_ENABLED',
  (isEnabled: boolean) => ({ isEnabled }),
)

export const storeApiOverrideSiteUrl = createAction('API/STORE_SITE_URL_OVERRIDE', toUrl)
export const setWsUrl = createAction('API/STORE_WS_URL_OVERRIDE', toUrl)
export const setWsPrivateUrl = createAction('API/OVERRIDE/SET_WS_PRIVATE_URL', toUrl)
export const setWsFrontendUrl = createAction('API/OVERRIDE/SET_WS_FRONTEND_URL', toUrl)
export const setFuturesUrl = createAction('API/OVERRIDE/SET_FUTURES_URL', toUrl)
export const setFuturesWebSocketUrl = createAction('API/OVERRIDE/SET_FUTURES_WEBSOCKET_URL', toUrl)
export const storeApiOverrideCfId = createAction('API/STORE_CFID_OVERRIDE', (cfId?: string) => ({ cfId }))
export const storeApiOverrideCfSecret = createAction('API/STORE_CF_SECRED_OVERRIDE', (cfSecret?: string) => ({
  cfSecret,
}))
export const storeApiOverrideEnabled = createAction('API/STORE_API_URL_OVERRIDE', (isEnabled: boolean) => ({
  isEnabled,
}))
