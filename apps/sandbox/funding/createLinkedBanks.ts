import { randomUUID } from 'node:crypto'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import type { Account } from '../accounts/demoAccounts'
import { namesOf } from '../accounts/profile'
import { Rejection } from '../Rejection'
import { unlink } from './unlink'

/** How many a user may link. */
export const MOST_BANKS = 3

/** The user's accounts at each bank, one after the other. */
const BANKS = [
  { id: 'ins_1', name: 'First Sandbox Bank', accounts: { Checking: '4821' } },
  {
    id: 'ins_2',
    name: 'Harbour Savings',
    accounts: { 'Everyday Checking': '7306', 'Rainy Day Savings': '7314' },
  },
  { id: 'ins_3', name: 'Meadow Credit Union', accounts: { 'Share Account': '1059' } },
]

/** Banks in the USA from which the exchange may take money. */
export function createLinkedBanks(account: Account) {
  const banks: PlaidBank[] = []

  const linkNext = (): PlaidBank => {
    const next = BANKS.find(({ id }) => banks.every(bank => bank.institution_id !== id))
    if (!next) throw new Rejection('Funding:Too many addresses')
    const { firstName, lastName } = namesOf(account)
    const bank: PlaidBank = {
      item_id: randomUUID(),
      institution_id: next.id,
      institution_name: next.name,
      status: 'active',
      accounts: Object.entries(next.accounts).map(([account_name, account_number]) => ({
        account_id: randomUUID(),
        account_name,
        account_number,
        routing_number: '0021',
        full_name: `${firstName} ${lastName}`,
      })),
    }
    banks.push(bank)
    return bank
  }

  return {
    banks,
    /** Takes the id of a connection that is linked anew, which keeps its place. */
    linkBank(itemId: unknown): PlaidBank {
      const known = banks.find(bank => bank.item_id === itemId)
      return known ? Object.assign(known, { status: 'active' }) : linkNext()
    },
    unlinkBank: (id: string) => unlink(banks, bank => bank.item_id === id),
    /** The banks ask the user to sign in there again. */
    expireBanks: () => banks.forEach(bank => Object.assign(bank, { status: 'needs_update' })),
    /** The account, if money can be taken from it. */
    findOpenAccount: (itemId: unknown, accountId: unknown) =>
      banks
        .find(({ item_id, status }) => status === 'active' && item_id === (itemId ?? item_id))
        ?.accounts.find(({ account_id }) => account_id === accountId),
  }
}
