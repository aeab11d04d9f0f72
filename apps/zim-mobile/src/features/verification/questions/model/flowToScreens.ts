import type { KycAnswers } from '@veltra/onboarding/kyc/answers'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import { isLegalFlow, isQENSsnFlow, isUKFinPromAssessmentFlow } from '@veltra/onboarding/kyc/flowKinds'
import type { KycFieldModel, KycScreen } from '@veltra/onboarding/kyc/screen'
import { canNavigateNext, shouldDisableNextButton, showNextButton } from './screenRules'
import { transformFields } from './transformFieldModel'

export const screenNameForField = (index: number, hash: string) => `kyc-flow-screen:${hash}-${index}`

const toScreen = (
  flow: KycFlow,
  fields: readonly KycFieldModel[],
  index: number,
  hasNextButton: boolean,
): KycScreen => ({
  flowId: flow.id,
  flowName: flow.name,
  flowType: flow.type,
  flowTitle: flow.title,
  flowContext: flow.context,
  title: flow.title,
  screenName: screenNameForField(index, flow.hash),
  nextScreenName: screenNameForField(index + 1, flow.hash),
  fields,
  blocking: flow.blocking,
  canNavigateNext: canNavigateNext(fields, hasNextButton),
  showNextButton: hasNextButton,
  shouldDisableNextButton: shouldDisableNextButton(fields),
  showProgressBar: !isQENSsnFlow(flow.name, flow.title),
  shouldShowDoubleCheckNotification: false,
})

/** The pages of a questionnaire, one for each question. A choice may open more. Terms fill one page. */
export const flowToScreens = (
  flow: KycFlow,
  answers: KycAnswers = {},
  isLastAttempt = false,
): readonly KycScreen[] => {
  if (flow.fields.length === 0) return []
  const fields = transformFields(flow.fields, flow, answers)
  if (isLegalFlow(flow)) {
    const screen = toScreen(flow, fields, 0, showNextButton(flow.fields))
    return [{ ...screen, nextScreenName: 'done', showProgressBar: false }]
  }
  return fields.map((field, index) => ({
    ...toScreen(flow, [field], index, showNextButton([field])),
    ctas: field.type === 'multiple-component' ? field.ctas : undefined,
    shouldShowDoubleCheckNotification: isLastAttempt && isUKFinPromAssessmentFlow(flow.name, flow.title),
  }))
}
