import { beforeEach, expect, it, vi } from 'vitest'
import * as actions from '@veltra/api/apiSlice/actions/override'
import { getVwebRequestConfig, setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { setAuthenticated } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { signOut } from '@veltra/framework/signOut'
import { syncStorageService } from '@veltra/framework/storage'
import { createClock, runEffect, stateAfter } from '../../testing'
import { internalApiClient } from '../api/internalApiClient'
import { requestConfig } from '../api/requestConfig'
import { appendV2ToUrl, enableInternalApiOverride } from './enableInternalApiOverride'
import { createOverrideSwitch } from './override.effects'

const siteUrl = 'https://test.example'

beforeEach(() => setVwebRequestConfig({ config: requestConfig }))

it.each([
  [
    { cfId: 'id', cfSecret: 'secret' },
    { 'CF-Access-Client-Id': 'id', 'CF-Access-Client-Secret': 'secret' },
  ],
  [{ cfId: 'id', cfSecret: '' }, {}],
  [{ cfSecret: 'secret' }, {}],
])('sends requests to the other exchange, for %o with the headers %o', async (pair, access) => {
  internalApiClient.setConfig(() => requestConfig)
  await enableInternalApiOverride({ enabled: true, siteUrl, ...pair })
  const headers = { ...requestConfig.requestDefaults.headers, ...access }
  for (const config of [getVwebRequestConfig(), internalApiClient.getConfig()]) {
    expect(config).toMatchObject({ domain: siteUrl, requestDefaults: { headers } })
    expect(config?.requestDefaults?.headers).toEqual(headers)
  }
})

it.each([
  [' wss://feed.example// ', 'wss://feed.example/v2'],
  ['wss://feed.example/v2', 'wss://feed.example/v2/v2'],
])('finds the second version of %j at %s', (url, second) => {
  expect(appendV2ToUrl(url)).toBe(second)
})

const change = async (isEnabled: boolean, ...before: readonly Action[]) => {
  const clock = createClock()
  const restart = vi.fn(async () => undefined)
  const { send, answers } = runEffect(createOverrideSwitch(restart, clock), stateAfter(...before))
  send(actions.setApiOverrideEnabled(isEnabled))
  await clock.pass(999)
  expect(restart).not.toHaveBeenCalled()
  await clock.pass(1)
  expect(restart).toHaveBeenCalledOnce()
  return answers
}

it('ends the user’s session where it was begun, and forgets the markets, before it starts elsewhere', async () => {
  syncStorageService.set('sessionOrigin', 'https://here.example#1')
  syncStorageService.set('noticeSeen', true)
  const answers = await change(true, actions.storeApiOverrideSiteUrl(siteUrl), setAuthenticated(true))
  expect(answers.slice(0, 2)).toEqual([signOut('Valid'), actions.storeApiOverrideEnabled(true)])
  expect(answers.slice(2).map(({ payload }) => payload)).toMatchObject([{ assets: [] }, { pairs: [] }])
  // Without its mark, the session would count as one of any exchange.
  expect(syncStorageService.getString('sessionOrigin')).toBe('https://here.example#1')
  expect(syncStorageService.getBoolean('noticeSeen')).toBeUndefined()
})

it('keeps nothing of the other exchange once it is switched off', async () => {
  const filled = [
    actions.storeApiOverrideSiteUrl(siteUrl),
    actions.setFuturesUrl(siteUrl),
    actions.storeApiOverrideCfSecret('secret'),
    actions.storeApiOverrideEnabled(true),
  ]
  const answers = await change(false, ...filled)
  const { enabled, ...rest } = stateAfter(...filled, ...answers).api.override
  expect([enabled, ...Object.values(rest)].filter(Boolean)).toEqual([])
})
