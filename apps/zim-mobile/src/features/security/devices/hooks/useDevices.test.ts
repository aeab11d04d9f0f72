import { expect, it } from 'vitest'
import type { ApprovedDevice } from '@veltra/api/operations/devices'
import { describeDevice } from './useDevices'

const device = {
  id: 'A',
  name: 'Phone',
  area: 'DE',
  last_login: Date.parse('2020-09-13T12:00') / 1000,
  ip_address: '',
  user_agent: '',
  type: '',
}
const words = {
  t: (key: string) => (key === 'COUNTRIES.GS' ? 'South Georgia Islands' : key),
  exists: (key: string) => key !== 'COUNTRIES.XX',
  locale: 'en-US',
  currentId: 'A',
  today: Date.now(),
}
const describe = (change: Partial<ApprovedDevice>) => describeDevice({ ...device, ...change }, words)

it.each([
  [{ name: 'x'.repeat(18) }, { deviceName: 'x'.repeat(18) }],
  [{ name: 'x'.repeat(19) }, { deviceName: `${'x'.repeat(17)}…` }],
  [{ name: undefined, user_agent: 'Firefox' }, { deviceName: 'Firefox' }],
  [{ name: undefined }, { deviceName: 'A' }],
  [{ area: 'gs' }, { areaName: 'South Georgia I…' }],
  [{ area: 'xx' }, { areaName: 'xx' }],
  [{ area: '' }, { areaName: undefined }],
  [{ id: 'B' }, { isCurrentDevice: false, lastLogin: expect.stringContaining('Sep 13, 2020') }],
  [
    { last_login: Date.now() / 1000 },
    { isCurrentDevice: true, lastLogin: expect.stringMatching(/^COMMON.TODAY, \d/) },
  ],
])('shows a device with %o as %o', (change, shown) => {
  expect(describe(change)).toMatchObject(shown)
})
