/*
 * Tests which flows are let through by the flags, which get a start screen, and which open by
 * themselves. The first cases hand plain records to the functions; the last goes through the
 * store, with converted flows and the selector that picks one.
 */
import { expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { stateAfter } from '@veltra/testing/startStore'
import { setKycFlows } from '../state/kycFlowActions'
import { nonDismissedRemediationFlowSelector } from '../state/kycFlowSelectors'
import { convertKYCFlow } from './convertKYCFlow'
import { filterEnabledFlows } from './filterEnabledFlows'
import { requiresStartQuestionnaireScreen, shouldIgnoreFlowOnOpen } from './flowKinds'

/**
 * The title falls back to the name, and the type to remediation. Flows that differ in type alone
 * share an id, which the filter doesn't look at.
 */
const flow = (name: string, title = name, type = 'remediation') => ({ id: name + title, name, title, type })

it('shows the flows that the flags allow, and none that the app doesn’t know', () => {
  const flows = [
    flow('zim_individual'),
    flow('post_t2', 'post_t2', 'onboarding'),
    flow('post_t2', 'post_t2', 'remediation'),
    flow('post_t2', 'post_t2_uk_questionnaire', 'onboarding'),
    flow('qen_remediation_2', 'qen_remediation_ssn_occupation'),
    flow('terms_of_service'),
    flow('global_terms_of_service'),
    flow('something_else'),
  ]
  const getTitles = (flags: Record<string, boolean>) =>
    filterEnabledFlows(flows, stateAfter(setFeatureFlags(flags))).map(({ title }) => title)
  // Of the two flows titled post_t2 one comes through, so the type matters. It does so with no
  // flag set here, while the next case has to turn kycFlowEnabled off to lose it.
  expect(getTitles({})).toEqual(['post_t2', 'terms_of_service'])
  expect(getTitles({ ukFinPromFlowsEnabled: true, kycFlowEnabled: false })).toEqual([
    'post_t2_uk_questionnaire',
    'terms_of_service',
  ])
  expect(getTitles({ globalTermsOfServiceEnabled: true })).toContain('global_terms_of_service')
})

// The two brisel rows differ in nothing but the type, and that alone turns the result around.
it.each<[name: string, title: string, type: string, isExplained: boolean]>([
  ['post_t2', 'post_t2', 'onboarding', true],
  ['ca_account_appropriateness', 'x', 'onboarding', false],
  ['brisel_t12_verification', 'brisel_t12_verification', 'onboarding', false],
  ['brisel_t12_verification', 'brisel_t12_verification', 'remediation', true],
  ['qen_remediation_2', 'x', 'remediation', true],
])('says first what %s, %s of type %s is for: %s', (name, title, type, isExplained) => {
  expect(requiresStartQuestionnaireScreen({ name, title, type })).toBe(isExplained)
})

// Each row changes a flow that would open, as the empty object shows. Blocking overrides the lock,
// but it doesn't make documents open.
it.each<[what: string, hasLock: boolean, flow: object | null, isIgnored: boolean]>([
  ['nothing', false, null, true],
  ['questions', false, {}, false],
  ['questions that are being checked', false, { status: 'processing' }, true],
  ['documents', false, { title: 'qen_remediation_docs', blocking: true }, true],
  ['what a lock forbids', true, {}, true],
  ['what a lock forbids, but nobody may put off', true, { blocking: true }, false],
  ['what wants the lock off', false, { userAction: 'disable-settings-lock' }, true],
])('opens %s by itself only when it can be answered', (_what, hasLock, changes, isIgnored) => {
  // A null stays null and stands for no flow at all, while an empty object is truthy and leaves
  // the base flow as it is.
  const asked = changes && { ...flow('qen_remediation', 'qen_remediation_ssn'), blocking: false, ...changes }
  expect(shouldIgnoreFlowOnOpen(hasLock, asked)).toBe(isIgnored)
})

it('opens what can be answered although something else can’t', () => {
  // The first is being checked and the second asks for documents, so the search has to pass over
  // both to reach the third.
  const flows = [
    { ...flow('qul_remediation'), status: 'processing' },
    flow('qen_remediation', 'qen_remediation_docs'),
    flow('spain_vasp_reupload_docs'),
  ]
  // The store takes converted flows. These have neither a next step nor a modality, so the
  // conversion gives them no fields and sets blocking to false.
  const state = stateAfter(setKycFlows(flows.map(convertKYCFlow)))
  expect(nonDismissedRemediationFlowSelector(state)?.name).toBe('spain_vasp_reupload_docs')
})
