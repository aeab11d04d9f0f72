/*
 * Tells kinds of flows apart by comparing their name, title, type, status or user action with
 * fixed strings. The entries of SupportedRemediationFlows feed checks for a single flow, those
 * feed checks for a group, and requiresStartQuestionnaireScreen and shouldIgnoreFlowOnOpen at the
 * end combine them into decisions about screens. Nothing here keeps state. Because names are
 * shared, a check by name alone takes in whatever flow bears that name, while a check by name and
 * title picks out one questionnaire.
 */
import type { KycField } from './fields'
import type { KycFlow } from './flow'

// The exchange tells flows apart by name and title alone. Several may share a name.

type Text = string | undefined
type Named = { readonly name?: string }
type Titled = Named & { readonly title?: string }

/** Questions that come up again for accounts that were verified before. */
export const SupportedRemediationFlows = {
  Brisel12Verification: { title: 'brisel_t12_verification', name: 'brisel_t12_verification' },
  Brisel34Reupload: { title: 'brisel_t34_reupload_docs', name: 'brisel_t34_reupload_docs' },
  BriselPendingVerification: {
    title: 'brisel_pending_remediation_verification',
    name: 'brisel_pending_remediation_verification',
  },
  SpainVaspReupload: { title: 'spain_vasp_reupload_docs', name: 'spain_vasp_reupload_docs' },
  QenSsn: { title: 'qen_remediation_ssn', name: 'qen_remediation' },
  QenSsnOccupation: { title: 'qen_remediation_ssn_occupation', name: 'qen_remediation_2' },
  QenSsnOccupationAddress: { title: 'qen_remediation_ssn_occupation_address', name: 'qen_remediation_2' },
  QenDocs: { title: 'qen_remediation_docs', name: 'qen_remediation' },
} as const

/**
 * The checks below read their strings from these entries, so a change in the table reaches each
 * check that uses the entry.
 */
const {
  Brisel12Verification,
  Brisel34Reupload,
  BriselPendingVerification,
  SpainVaspReupload,
  QenSsn,
  QenSsnOccupation,
  QenSsnOccupationAddress,
  QenDocs,
} = SupportedRemediationFlows

/**
 * A missing text matches nothing. The comparison is exact, so a longer text that merely contains
 * one of the candidates doesn't count.
 */
const isOneOf = (text: Text, ...texts: readonly string[]) => text !== undefined && texts.includes(text)
/**
 * Both have to match. 'qen_remediation_2', for one, is the name of two entries in the table, which
 * only the title separates.
 */
const isFlow = (name: Text, title: Text, flow: Required<Titled>) => name === flow.name && title === flow.title

// Terms

export const isLegalFlow = ({ name }: Named) => name?.includes('terms_of_service') ?? false
/**
 * Exact, unlike isLegalFlow, which finds the words anywhere in the name: 'europe_terms_of_service'
 * is a legal flow but not this one.
 */
export const isCanadaLegalFlow = ({ name }: Named) => name === 'terms_of_service'
export const isEuropeLegalFlow = ({ name }: Named) => name === 'europe_terms_of_service'
export const isGlobalLegalFlow = ({ name }: Named) => name === 'global_terms_of_service'

// Questionnaires

export const isZimIndividualFlow = ({ name }: Named) => name === 'zim_individual'
/**
 * The first two names are enough by themselves. 'post_t2' also belongs to the BVI and UK
 * questionnaires, so there the title has to decide.
 */
export const isQulFlow = (flow: Titled) =>
  isOneOf(flow.name, 'zim_individual', 'qul_remediation') ||
  isFlow(flow.name, flow.title, { name: 'post_t2', title: 'post_t2_qul' })
export const isBviFlow = ({ name, title }: Titled) =>
  isFlow(name, title, { name: 'post_t2', title: 'post_t2_bvi' })
/** Whether investing suits the user. */
export const isVKICFlow = (name: Text, title: Text, type: Text) =>
  (title === 'post_t2' && type === 'onboarding') ||
  (name === 'ca_account_appropriateness' && type === 'remediation')

// What British rules on advertising ask: which kind of investor the user is, and what they know about the risks

export const isUKFinPromCategoryOnboardingFlow = (name: Text, title: Text) =>
  isFlow(name, title, { name: 'post_t2', title: 'post_t2_uk_questionnaire' })
export const isUKFinPromCategoryRemediationFlow = (name: Text, title: Text) =>
  isFlow(name, title, { name: 'uk_finprom_remediation', title: 'uk_finprom_remediation_questionnaire' })
export const isUKFinPromAssessmentOnboardingFlow = (name: Text, title: Text) =>
  isFlow(name, title, { name: 'post_t2', title: 'post_t2_uk_knowledge_assessment' })
export const isUKFinPromAssessmentRemediationFlow = (name: Text, title: Text) =>
  isFlow(name, title, {
    name: 'uk_finprom_remediation',
    title: 'uk_finprom_remediation_knowledge_assessment',
  })
export const isUKFinPromCategoryFlow = (name: Text, title: Text) =>
  isUKFinPromCategoryOnboardingFlow(name, title) || isUKFinPromCategoryRemediationFlow(name, title)
export const isUKFinPromAssessmentFlow = (name: Text, title: Text) =>
  isUKFinPromAssessmentOnboardingFlow(name, title) || isUKFinPromAssessmentRemediationFlow(name, title)
/**
 * Four pairs pass. A mixed pair, such as the name 'post_t2' with the title
 * 'uk_finprom_remediation_questionnaire', doesn't.
 */
export const isUKFinPromFlow = (name: Text, title: Text) =>
  isUKFinPromCategoryFlow(name, title) || isUKFinPromAssessmentFlow(name, title)

// Remediation

export const isQENFlow = (name: Text) => name?.includes('qen_') ?? false
/**
 * QenDocs has the same name, so the name alone would let the document upload through as well.
 */
export const isQENSsnFlow = (name: Text, title: Text) => isFlow(name, title, QenSsn)
export const isQENSsnOccupationFlow = (name: Text, title: Text) =>
  isFlow(name, title, QenSsnOccupation) || isFlow(name, title, QenSsnOccupationAddress)
/**
 * The title announces an address, but the flow must also hold such a field. Only the fields handed
 * in are looked at, not those nested within a choice or a group.
 */
export const isQENAddressCollectionFlow = (title: Text, fields: readonly KycField[]) =>
  title === QenSsnOccupationAddress.title && fields.some(({ type }) => type === 'address')
/**
 * Goes by the title alone, since the name 'qen_remediation' would also match the flow that asks
 * for QenSsn.
 */
export const isQENDocumentsFlow = (title: Text) => title === QenDocs.title
export const isBriselFlow = ({ name }: Named) =>
  isOneOf(name, Brisel12Verification.name, Brisel34Reupload.name, BriselPendingVerification.name)
export const isBrisel34Flow = ({ name }: Named) => name === Brisel34Reupload.name
export const isBriselPendingVerificationFlow = ({ name }: Named) => name === BriselPendingVerification.name
export const isSpainVaspFlow = ({ name }: Named) => name === SpainVaspReupload.name
/** The user has to upload documents again. */
export const isDocumentsFlow = (title: Text) =>
  isOneOf(title, QenDocs.title, Brisel34Reupload.title, SpainVaspReupload.title)
/** The user has to be verified again. */
export const isVerificationFlow = (title: Text) => title === Brisel12Verification.title

// What holds a flow up

export const isProcessingFlow = (status: Text) => status === 'processing'
export const isPendingFlow = (status: Text) => status === 'pending'
export const isDisableGSLRequired = (userAction: Text) => userAction === 'disable-settings-lock'
export const isContactSupportRequired = (userAction: Text) => userAction === 'contact-support'
/** Can't be answered while the user's settings are locked. */
export const isGlobalSettingsLockSensitiveFlow = (flow: Named) => isQENFlow(flow.name) || isBriselFlow(flow)

/** Begins with a screen that says what the questions are for. */
export const requiresStartQuestionnaireScreen = ({
  name,
  title,
  type,
}: Titled & { readonly type?: string }) =>
  isVKICFlow(name, title, type) ||
  isQENFlow(name) ||
  (name === Brisel12Verification.name && type === 'remediation') ||
  isUKFinPromFlow(name, title)

/** Whether a flow doesn't open by itself when the user signs in. */
export const shouldIgnoreFlowOnOpen = (
  hasSettingsLock: boolean,
  flow: Pick<KycFlow, 'name' | 'title' | 'status' | 'blocking' | 'userAction'> | null,
) => {
  // No flow, or one without a name, leaves nothing to open. The documents flow is turned away
  // here, before blocking is looked at, so it stays closed even when it blocks.
  if (!flow?.name || isQENDocumentsFlow(flow.title)) return true
  // There is nothing to answer in these states, and this too holds for a blocking flow.
  if (isProcessingFlow(flow.status) || isPendingFlow(flow.status)) return true
  // The lock matters only to the flows that are sensitive to it; others open in spite of it.
  const isLocked = hasSettingsLock && isGlobalSettingsLockSensitiveFlow(flow)
  // Blocking outweighs both reasons to wait. With a lock, 'qen_remediation' titled
  // 'qen_remediation_ssn' is ignored while blocking is false, and opens once it is true.
  return !flow.blocking && (isLocked || isDisableGSLRequired(flow.userAction))
}
