import type { UserDeclaration } from '@veltra/api/operations/accountRecords'
import type { RootState } from '@veltra/framework/state'
import { accountProfileCountrySelector } from '../identity'
import type { CanadaCertificationType } from './actions'
import { isDeclarationRequiredInCountry, MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES } from './sentences'

/** Nothing but the exact sentences declares anything. */
export const getMarginEligibilityRequestBody = (
  state: RootState,
  userInput: string,
): Readonly<Record<string, Answer>> => {
  const country = accountProfileCountrySelector(state)
  if (!isDeclarationRequiredInCountry(country)) return {}
  const sentences = MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES[country]
  const selection = (['enabled', 'disabled'] as const).find(name => sentences[name] === userInput)
  if (!selection) return {}
  return country === 'US'
    ? { eligible_contract_participant: selection }
    : { permitted_client_canada: { selection } }
}

/** Answers each question of the certification, as the kinds of client exclude each other. */
export const getCanadaClientCertificationRequestBody = (
  declared: UserDeclaration,
  certificationType: CanadaCertificationType,
) => {
  const answer = (type: CanadaCertificationType) => ({
    selection: type === certificationType ? 'enabled' : 'disabled',
  })
  // Some accounts still know the first question by the name that it had in one province.
  const isOntario = !declared.permitted_client_canada && !!declared.permitted_client_ontario
  return {
    [isOntario ? 'permitted_client_ontario' : 'permitted_client_canada']: answer('permitted'),
    accredited_investor: answer('accredited'),
    eligible_investor: answer('eligible'),
  }
}

type Answer = string | { readonly selection: string }

type Answers = Readonly<Record<string, Answer>>

const selectionOf = (answer: Answer) => (typeof answer === 'string' ? answer : answer.selection)

/** Whether the exchange has these very answers already. */
export const isDeclared = (answers: Answers, declared: UserDeclaration) =>
  Object.entries(answers).every(
    ([question, answer]) => declared[question as keyof UserDeclaration]?.declaration === selectionOf(answer),
  )

/** How these answers stand until the exchange tells of them. */
export const toDeclared = (answers: Answers): UserDeclaration =>
  Object.fromEntries(
    Object.entries(answers).map(([question, answer]) => {
      const declaration = selectionOf(answer)
      return [question, { declaration, status: declaration === 'enabled' ? 'pending' : 'user-rejected' }]
    }),
  )
