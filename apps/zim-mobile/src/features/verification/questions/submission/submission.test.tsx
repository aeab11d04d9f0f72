import { act, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { convertKYCFlow } from '@veltra/onboarding/kyc/convertKYCFlow'
import type { KycFlow, KycSubmitResult } from '@veltra/onboarding/kyc/flow'
import * as actions from '@veltra/onboarding/state/kycFlowActions'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { renderScreen, stateAfter } from '../../../../testing'
import { getNextStep } from './getNextStep'
import { useKycSubmitButton } from './useKycSubmitButton'
import { useSubmitKycFlowResult } from './useSubmitKycFlowResult'

const flowOf = (name: string, title = name, rest: Partial<KycFlowRecord> = {}) =>
  convertKYCFlow({ id: title, name, title, type: 'remediation', ...rest })

const onboarding = { type: 'onboarding' }
const QEN = flowOf('qen_remediation', 'qen_remediation_ssn')
const QEN_2 = flowOf('qen_remediation_2', 'qen_remediation_ssn_occupation')
const CATEGORY = flowOf('post_t2', 'post_t2_uk_questionnaire', onboarding)
const KNOWLEDGE = flowOf('post_t2', 'post_t2_uk_knowledge_assessment', onboarding)
const INVESTOR = flowOf('post_t2', 'post_t2', onboarding)
const PURPOSE = flowOf('qul_remediation')
const OTHER = flowOf('post_t2', 'post_t2_bvi', onboarding)

const resultOf = (
  { id, type, title, hash }: KycFlow,
  result: KycSubmitResult['result'],
): KycSubmitResult => ({
  flowId: id,
  flowType: type,
  flowTitle: title,
  flowHash: hash,
  result,
})

const ERROR = 'OnboardingKycSubmitError'
const SUCCESS = 'OnboardingKycSubmitSuccess'

it.each<[sent: KycFlow, result: 'SUCCESS' | 'FAIL', follows: KycFlow[], next: string, params?: object]>([
  [INVESTOR, 'SUCCESS', [], SUCCESS],
  [INVESTOR, 'FAIL', [INVESTOR], ERROR, { flowName: 'post_t2' }],
  [
    QEN,
    'SUCCESS',
    [flowOf('qen_remediation', 'x', { status: 'processing' })],
    'OnboardingKycSubmitProcessing',
  ],
  [QEN, 'SUCCESS', [QEN_2], 'OnboardingKycFlow', { flowHash: QEN_2.hash, screenIndex: 0 }],
  [
    QEN,
    'FAIL',
    [flowOf('qen_remediation', 'x', { next: { user_action: 'contact-support' } })],
    'OnboardingContactCE',
  ],
  [QEN, 'SUCCESS', [], SUCCESS, { verificationStatus: 'PENDING_VERIFICATION' }],
  [QEN, 'FAIL', [QEN], ERROR],
  [QEN_2, 'FAIL', [QEN_2], ERROR],
  [CATEGORY, 'SUCCESS', [KNOWLEDGE], 'OnboardingKycStartQuestionnaire', { flowName: 'post_t2' }],
  [CATEGORY, 'SUCCESS', [], 'Root'],
  [KNOWLEDGE, 'SUCCESS', [], SUCCESS, { flowName: 'post_t2' }],
  [KNOWLEDGE, 'FAIL', [KNOWLEDGE], 'OnboardingKycSubmitCategoryError', { remainingAttemptCount: undefined }],
  [PURPOSE, 'SUCCESS', [], SUCCESS],
  [PURPOSE, 'FAIL', [PURPOSE], ERROR],
  [OTHER, 'SUCCESS', [], 'Root'],
  [OTHER, 'FAIL', [OTHER], ERROR],
])('leads from $title on, with %s: %#', (sent, result, follows, next, params) => {
  const step = getNextStep(stateAfter(actions.setKycFlows(follows)), sent, resultOf(sent, result))
  expect(step.screen).toBe(next)
  if (params) expect(step.params).toMatchObject(params)
})

const open = (flow = PURPOSE) => {
  const Page = () => {
    const { submit, isButtonLoading } = useKycSubmitButton(flow)
    useSubmitKycFlowResult({ currentFlow: flow, onRetry: submit })
    return isButtonLoading ? 'Sending' : 'Ready'
  }
  const { store, dispatched } = renderScreen(Page, actions.setKycFlows([flow]))
  const { id, name, type, title, hash } = flow
  const sendings = () => dispatched.filter(action => action.type === actions.submitKycFlowData.type)
  const send = () => act(() => void store.dispatch(actions.submitKycFlowData(id, name, type, title, hash)))
  const answer = (...flows: KycFlow[]) => act(() => void store.dispatch(actions.setKycFlows(flows)))
  const end = (result: KycSubmitResult['result'], ...flows: KycFlow[]) => {
    act(() => {
      store.dispatch(actions.getKycFlows())
      store.dispatch(actions.setSubmitKycFlowResult(id, name, type, title, hash, result))
    })
    expect(getCurrentRoute()?.name).not.toContain('Submit')
    answer(...flows)
  }
  return { store, sendings, end, answer, send }
}

it('waits for the flows of now, and acts once', () => {
  const { store, send, end } = open()
  send()
  expect(screen.getByText('Sending')).toBeTruthy()
  end('SUCCESS')
  expect(getCurrentRoute()?.name).toBe(SUCCESS)
  expect(store.getState().onboarding.kycFlow.submitResults[PURPOSE.hash]?.result).toBe('NOT_SET')
})

it('leaves what the user has opened above, and goes on when they return', () => {
  const { send, end } = open()
  send()
  act(() => navigationService.navigate('OnboardingContactCE', { flowName: 'x' }))
  end('FAIL', PURPOSE)
  expect(getCurrentRoute()?.name).toBe('OnboardingContactCE')
  act(() => navigationService.goBack())
  expect(getCurrentRoute()?.name).toBe(ERROR)
})

it('asks the exchange first whether lost answers have arrived, and sends them again only if not', async () => {
  const { send, end, answer, sendings } = open()
  send()
  // Something else about the questions may have changed meanwhile.
  end('ERROR', { ...PURPOSE, hash: 'other' })
  await act(async () => {
    const dialog = getCurrentDialog()
    const [, tryAgain] = dialog?.buttons ?? []
    if (tryAgain) dialog?.press(tryAgain)
  })
  expect(sendings()).toHaveLength(1)
  answer(PURPOSE)
  expect(sendings()).toHaveLength(2)
  end('ERROR')
  expect(getCurrentRoute()?.name).toBe('Root')
  expect(sendings()).toHaveLength(2)
})

it.each<[lost: KycFlow, follows: KycFlow[], next: string]>([
  [CATEGORY, [KNOWLEDGE], 'OnboardingKycStartQuestionnaire'],
  [KNOWLEDGE, [], SUCCESS],
  [KNOWLEDGE, [{ ...KNOWLEDGE, hash: 'last attempt' }], 'OnboardingKycSubmitCategoryError'],
])('leads British investors on when only the answer to $title was lost: %#', (lost, follows, next) => {
  const { send, end } = open(lost)
  send()
  end('ERROR', ...follows)
  expect(getCurrentRoute()).toMatchObject({ name: next })
})
