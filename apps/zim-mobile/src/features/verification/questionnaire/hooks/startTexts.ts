import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import * as kinds from '@veltra/onboarding/kyc/flowKinds'
import type { KycTradingState } from '@veltra/onboarding/ukFinProm/tradingState'

type Flow = Pick<KycFlow, 'name' | 'title' | 'type'>
type Rule = readonly [isMet: (flow: Flow, isLocked: boolean) => boolean, name: string, subtitle?: string]

const isVKIC = ({ name, title, type }: Flow) => kinds.isVKICFlow(name, title, type)
const isQEN = ({ name }: Flow) => kinds.isQENFlow(name)
const isUK = ({ name, title }: Flow) => kinds.isUKFinPromFlow(name, title)
const isUKCategory = ({ name, title }: Flow) => kinds.isUKFinPromCategoryFlow(name, title)
const isUKLocked = (flow: Flow, isLocked: boolean) => isUK(flow) && isLocked
const isFirstUKCategory = ({ name, title }: Flow) => kinds.isUKFinPromCategoryOnboardingFlow(name, title)

// In each table the first that is met decides.

const TEXTS: readonly Rule[] = [
  [isVKIC, 'VKIC'],
  [isQEN, 'QEN'],
  [kinds.isBrisel34Flow, 'BRISEL'],
  [isUKLocked, 'UKFINPROM_CATEGORY_EXISTING_AFTER_JAN3', 'UKFINPROM_INVESTOR_CATEGORIZATION'],
  [isUKCategory, 'UKFINPROM_INVESTOR_CATEGORIZATION'],
  [isUK, 'UKFINPROM_ASSESSMENT'],
  [kinds.isBriselPendingVerificationFlow, 'BRISEL_PENDING_VERIFICATION'],
  [() => true, 'OTHER'],
]

const BUTTONS: readonly Rule[] = [
  [isQEN, 'INVESTOR_QUESTIONNAIRE_BUTTON.GET_VERIFIED'],
  [isUKLocked, 'AVAILABLE_IN_24H'],
  [isFirstUKCategory, 'CONTINUE'],
  [isUK, 'START_ASSESSMENT'],
  [kinds.isBriselPendingVerificationFlow, 'SIGN_OUT'],
  [() => true, 'INVESTOR_QUESTIONNAIRE_BUTTON.NEXT'],
]

const TRACKING_NAMES: readonly Rule[] = [
  [isVKIC, 'VKIC'],
  [kinds.isQulFlow, 'QUL'],
  [kinds.isBviFlow, 'BVI'],
  [isQEN, 'QEN'],
  [isUKCategory, 'UKFinProm'],
  [kinds.isBriselFlow, 'Brisel'],
]

const NO_FLOW: Flow = { name: '', title: '', type: '' }

/** How the screen before a questionnaire presents it. All but the last are keys of texts. */
export const getStartTexts = (flow: Flow | null, tradingState: KycTradingState) => {
  const find = (rules: readonly Rule[]) =>
    rules.find(([isMet]) => isMet(flow ?? NO_FLOW, tradingState === 'locked'))
  const [, name = '', subtitle = name] = find(TEXTS) ?? []
  return {
    titleTranslationKey: `ONBOARDING.KYC_FLOW.INVESTOR_QUESTIONNAIRE_TITLE.${name}`,
    subtitleTranslationKey: `ONBOARDING.KYC_FLOW.INVESTOR_QUESTIONNAIRE_SUBTITLE.${subtitle}`,
    buttonTranslationKey: `ONBOARDING.KYC_FLOW.${find(BUTTONS)?.[1]}`,
    flowTrackingName: find(TRACKING_NAMES)?.[1],
  }
}
