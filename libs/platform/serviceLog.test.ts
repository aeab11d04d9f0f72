import { expect, it } from 'vitest'
import { logService, serviceLog } from './serviceLog'

it('hides secrets at any depth', () => {
  logService('analytics', 'track', {
    event: 'Sign In',
    properties: { password: 'a', steps: [{ accessToken: 'b' }] },
  })

  expect(serviceLog.at(-1)?.data).toEqual({
    event: 'Sign In',
    properties: { password: '[hidden]', steps: [{ accessToken: '[hidden]' }] },
  })
})
