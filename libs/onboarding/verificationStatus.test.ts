import { expect, it, vi } from 'vitest'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import type { Action } from '@veltra/framework/createAction'
import { markLoadingFailed } from '@veltra/framework/loading'
import { stateAfter } from '@veltra/testing/startStore'
import { loadAccountProfile, setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { convertKYCFlow } from './kyc/convertKYCFlow'
import { setKycFlows } from './state/kycFlowActions'
import { canExpressVerifyOnboardingSelector } from './state/tierSelectors'
import { loadDocuments, setDocuments, setIsExpressVerificationPending } from './state/verificationActions'
import { kycTradingStateSelector } from './ukFinProm/tradingState'
import { isExpressTierPendingAndEnabledSelector, verificationStatusSelector } from './verification'

const known = (profile: AccountProfile = {}, settings: object = {}) => [
  setAccountProfile({ first_name: 'Olga', ...profile }),
  setAccountSettings(settings as AccountSettings),
]
/** Of the three kinds that are asked for. */
const handedIn = (...statuses: string[]) =>
  setDocuments({
    documents_uploaded: statuses.map((status, index) => ({
      id: String(index),
      status,
      type_key: index + 1,
      type_code: ['Identity', 'Residence', 'IDVerification'][index],
    })),
    documents_required: {
      3: ['Identity', 'Residence', 'IDVerification'].map((code, index) => ({
        key: index + 1,
        code,
        sub_types: [],
      })),
    },
  } as object as DocumentsRecord)

const VERIFIED = { tier_bucket: 'intermediate' } as const

it.each<[status: string, actions: Action[]]>([
  ['notLoaded', [...known(VERIFIED)]],
  ['verified', [...known(VERIFIED), markLoadingFailed(loadDocuments.type)]],
  ['notLoaded', [...known(), markLoadingFailed(loadDocuments.type)]],
  ['actionRequired', [...known({}, { settings_lock: true })]],
  ['verified', [...known(VERIFIED), handedIn('REVIEW')]],
  ['notStarted', [...known({ first_name: undefined }), handedIn()]],
  ['actionRequired', [...known(), handedIn()]],
  ['actionRequired', [...known(), handedIn('REVIEW', 'CHECK')]],
  ['pending', [...known(), handedIn('REVIEW', 'CHECK', 'UNPROCESSED')]],
  ['failed', [...known(), handedIn('REVIEW', 'FAILED', 'CHECK')]],
  ['failed', [...known({}, { kyc_flags: { incomplete_verify: true } }), handedIn('VERIFIED')]],
  // An exchange that asks for nothing may leave out what it would ask for.
  ['pending', [...known(), setDocuments({ documents_uploaded: [] })]],
  // Nobody can do anything about it but the exchange.
  [
    'pending',
    [...known({}, { kyc_flags: { incomplete_verify: true } }), handedIn('VERIFIED', 'VERIFIED', 'VERIFIED')],
  ],
])('tells that a verification is "%s"', (status, actions) => {
  expect(verificationStatusSelector(stateAfter(...actions))).toBe(status)
})

it.each<[AccountProfile['tier_bucket'], boolean]>([
  [undefined, true],
  ['none', true],
  ['express_failed', false],
  ['incomplete', false],
  ['intermediate', false],
])('verifies Americans quickly only as long as nothing is decided: %s', (tier_bucket, isPossible) => {
  const state = stateAfter(
    setFeatureFlags({ expressVerificationEnabled: true }),
    setAccountProfile({ country: 'US', tier_bucket }),
    setIsExpressVerificationPending(true),
  )
  expect(canExpressVerifyOnboardingSelector(state)).toBe(isPossible)
  expect(isExpressTierPendingAndEnabledSelector(state)).toBe(isPossible)
})

const DAY = 86_400
const opened = (secondsAgo: number, country = 'GB') =>
  setAccountProfile({ country, created_time: Math.floor(Date.now() / 1000) - secondsAgo })
const asked = (status: string) => {
  const record = { id: 'a', name: 'post_t2', title: 'post_t2_uk_questionnaire', type: 'onboarding', status }
  return setKycFlows([convertKYCFlow(record)])
}

it.each<[state: string, actions: Action[], isOn?: boolean]>([
  ['active', [opened(60, 'DE')]],
  ['active', [opened(60)], false],
  ['coolOff', [opened(60), asked('in_progress')]],
  ['missingFlow', [opened(DAY + 1), asked('in_progress')]],
  ['locked', [opened(60), asked('pending')]],
  ['unknown', [opened(DAY + 1)]],
  ['active', []],
  ['active', [markLoadingFailed(loadAccountProfile.type)]],
  ['unknown', [opened(DAY + 1), markLoadingFailed(loadAccountProfile.type)]],
  ['unknown', [setAccountSettings({ country: 'GB' } as AccountSettings)]],
  ['active', [setAccountSettings({ country: 'DE' } as AccountSettings)]],
  ['active', [opened(DAY + 1), setKycFlows([])]],
])('knows that trading in the United Kingdom is "%s"', (expected, actions, isOn = true) => {
  const flags = setFeatureFlags({ ukFinPromFlowsEnabled: isOn, kycFlowEnabled: true })
  const state = stateAfter(flags, setCsrfAuth('held'), setAuthenticated(true), ...actions)
  expect(kycTradingStateSelector(state)).toBe(expected)
})

it('lets the user trade as soon as the day is over, though nothing else has changed', () => {
  const state = stateAfter(setFeatureFlags({ ukFinPromFlowsEnabled: true }), opened(60))
  expect(kycTradingStateSelector(state)).toBe('coolOff')
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY * 1000)
  expect(kycTradingStateSelector(state)).toBe('active')
})
