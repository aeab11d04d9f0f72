import { afterEach, expect, it, vi } from 'vitest'
import { API_DEVICE_APPROVAL_FAILED } from '@veltra/api/errorCodes'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { runEffect } from '@veltra/testing/runEffect'
import { approveDeviceLongToken, deviceLongTokenApproved, setDeviceApprovalLinkExpired } from './authActions'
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

  const { answers, send: dispatch } = runEffect(approveDeviceLongToken$)
  dispatch(approveDeviceLongToken('c1'))
  await vi.waitFor(() => expect(answers).toContainEqual(outcome))
  expect(send.mock.calls).toMatchObject([
    ['https://exchange.test/api/internal/devices/approved', { credentials: 'omit' }],
  ])
  expect(JSON.stringify(send.mock.lastCall)).not.toContain('mine')
})
