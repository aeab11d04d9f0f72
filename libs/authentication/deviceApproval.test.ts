import { BehaviorSubject, firstValueFrom, of, toArray } from 'rxjs'
import { afterEach, expect, it, vi } from 'vitest'
import { API_DEVICE_APPROVAL_FAILED } from '@veltra/api/errorCodes'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import type { RootState } from '@veltra/framework/state'
import {
  approveDeviceLongToken,
  deviceLongTokenApproved,
  setDeviceApprovalLinkExpired,
} from './deviceApproval'
import { approveDeviceLongToken$ } from './deviceApproval.effects'

afterEach(() => vi.unstubAllGlobals())

it.each([
  ['approves', 200, { result: { username: 'ada' } }, deviceLongTokenApproved()],
  [
    'tells of an expired link',
    400,
    { errors: [{ errorClass: 'Device approval', type: 'Failed' }] },
    setDeviceApprovalLinkExpired(true, API_DEVICE_APPROVAL_FAILED),
  ],
])('%s without touching the session of this phone', async (_title, status, reply, outcome) => {
  const send = vi.fn(async (_url: string, _options: RequestInit) => Response.json(reply, { status }))
  vi.stubGlobal('fetch', send)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation, csrf: { auth: 'mine' } } })

  const state$ = new BehaviorSubject({} as RootState)
  const actions = await firstValueFrom(
    approveDeviceLongToken$(of(approveDeviceLongToken('c1')), state$).pipe(toArray()),
  )
  expect(actions).toContainEqual(outcome)
  expect(send.mock.calls).toMatchObject([
    ['https://exchange.test/api/internal/devices/approved', { credentials: 'omit' }],
  ])
  expect(JSON.stringify(send.mock.lastCall)).not.toContain('mine')
})
