import { perAccount } from './perAccount'

type Declaration = { declaration: string; status?: string }

/** Where a law asks for it, the user has yet to declare what kind of investor they are. */
const UNSET: Record<string, string[]> = {
  US: ['eligible_contract_participant'],
  CA: ['permitted_client_canada', 'accredited_investor', 'eligible_investor'],
}

export const declarationsOf = perAccount(({ country }): Record<string, Declaration> =>
  Object.fromEntries((UNSET[country] ?? []).map(name => [name, { declaration: 'unset' }])),
)

export const isApproved = (declaration?: Declaration) => declaration?.status === 'approved'
