import { distinctUntilChanged, ignoreElements, map, tap } from 'rxjs'
import { getVwebRequestConfig, setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import type { Effect } from '@veltra/framework/effects'
import { csrfAuthSelector } from './auth'

/** Lets changes ask for their CSRF token at once, instead of asking first for what that takes. */
export const setApiCsrf$: Effect = (_action$, state$) =>
  state$.pipe(
    map(csrfAuthSelector),
    distinctUntilChanged(),
    tap(auth => {
      const config = getVwebRequestConfig()
      if (config) setVwebRequestConfig({ config: { ...config, csrf: { auth } } })
    }),
    ignoreElements(),
  )
