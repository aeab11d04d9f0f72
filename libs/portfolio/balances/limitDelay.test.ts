import { expect, it } from 'vitest'
import { CANADA_CERTIFICATION_2MIN_DELAY } from '@veltra/app-shared/storageKeys'
import { setAuthenticated } from '@veltra/authentication/auth'
import { syncStorageService } from '@veltra/framework/storage'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import {
  setCanadaClientCertificationSuccess,
  submitCanadaClientCertification,
  type CanadaCertificationType,
} from '@veltra/user-account/marginEligibility/actions'
import { createLimitDelayEffect } from './limitDelay.effects'

const withLimit = (canadaRemainingAcquisitionLimit: number) => ({ api: { canadaRemainingAcquisitionLimit } })
const isDelayed = () => syncStorageService.getBoolean(CANADA_CERTIFICATION_2MIN_DELAY) ?? false

const start = () => {
  const clock = createClock()
  const app = runEffect(createLimitDelayEffect(clock), withLimit(0))
  const certify = (as: CanadaCertificationType) => {
    app.send(submitCanadaClientCertification(as))
    app.send(setCanadaClientCertificationSuccess())
  }
  return { ...app, clock, certify }
}
type App = ReturnType<typeof start>

it.each<[string, (app: App) => unknown]>([
  ['it has come', ({ setState }) => setState(withLimit(90_000))],
  ['the user signs out', ({ send }) => send(setAuthenticated(false))],
  ['it should have come', ({ clock }) => clock.pass(120_000)],
])('waits for the new limit of an eligible investor until %s', async (_when, end) => {
  const app = start()
  await app.clock.pass(60_000)
  app.certify('accredited')
  expect(isDelayed()).toBe(false)
  app.certify('eligible')
  app.setState(withLimit(20_000))
  await app.clock.pass(100_000)
  expect(isDelayed()).toBe(true)
  await end(app)
  expect(isDelayed()).toBe(false)
})

it('waits no longer than that after a restart', async () => {
  syncStorageService.set(CANADA_CERTIFICATION_2MIN_DELAY, true)
  const { clock } = start()
  await clock.pass(119_000)
  expect(isDelayed()).toBe(true)
  await clock.pass(1000)
  expect(isDelayed()).toBe(false)
})
