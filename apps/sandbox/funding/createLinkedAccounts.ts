import { randomBytes, randomUUID } from 'node:crypto'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { Account } from '../accounts/demoAccounts'
import { Rejection } from '../Rejection'

type BankAccount = Record<
  'account_id' | 'account_name' | 'account_number' | 'routing_number' | 'full_name',
  string
>

type Bank = {
  item_id: string
  institution_id: string
  institution_name: string
  status: 'active' | 'needs_update'
  accounts: BankAccount[]
}

type Wallet = { account_id: string; name: string; added_at: string; account_type: string; status: string }

const MOST = 3
const DAY_HOURS = 24
const MOST_PER_DEPOSIT = 1000
const MOST_PER_DAY = 10_000

const newBank = ({ firstName, lastName }: Account): Bank => ({
  item_id: randomUUID(),
  institution_id: 'ins_1',
  institution_name: 'First Sandbox Bank',
  status: 'active',
  accounts: [
    {
      account_id: randomUUID(),
      account_name: 'Checking',
      account_number: '4821',
      routing_number: '0021',
      full_name: `${firstName} ${lastName}`,
    },
  ],
})

/** Accounts at banks and payment services from which the user pays in. */
export function createLinkedAccounts(account: Account) {
  const banks: Bank[] = []
  const wallets: Wallet[] = []

  function remove<Item>(list: Item[], isRemoved: (item: Item) => boolean): void {
    const index = list.findIndex(isRemoved)
    if (index < 0) throw new Rejection('Funding:Invalid transaction')
    list.splice(index, 1)
  }

  return {
    banks,
    wallets,
    /** What the client of such a service opens itself with. */
    newClientToken: () => `link-sandbox-${randomBytes(12).toString('hex')}`,
    /** A bank that is linked anew keeps its place. */
    linkBank(itemId: unknown): Bank {
      const known = banks.find(bank => bank.item_id === itemId)
      if (known) return Object.assign(known, { status: 'active' })
      if (banks.length >= MOST) throw new Rejection('Funding:Too many addresses')
      const bank = newBank(account)
      banks.push(bank)
      return bank
    },
    linkWallet(time: number): void {
      if (wallets.length >= MOST) throw new Rejection('Funding:Too many addresses')
      wallets.push({
        account_id: randomUUID(),
        name: account.email.replace(/^(.).*@/, '$1***@'),
        added_at: new Date(time * 1000).toISOString(),
        account_type: 'PayPalAccount',
        status: 'active',
      })
    },
    unlinkBank: (id: string) => remove(banks, bank => bank.item_id === id),
    unlinkWallet: (id: string) => remove(wallets, wallet => wallet.account_id === id),
    hasAccount: (id: unknown) =>
      [...banks.flatMap(bank => bank.accounts), ...wallets].some(it => it.account_id === id),
    /** What a deposit method tells of the accounts that are linked for it. */
    describe(method: string, time: number, received: NumberValue): Record<string, unknown>[] | undefined {
      const rolling = { max: String(MOST_PER_DAY), used: String(received), period_hours: DAY_HOURS }
      if (method === 'Plaid US') {
        const miscellaneous = {
          accountLimits: { concurrent: { max: MOST, used: banks.length } },
          depositLimits: { maxPerDeposit: String(MOST_PER_DEPOSIT), rolling },
          effectiveDateEstimate: Math.floor(time),
          dynamicWithdrawalHoldDays: 7,
        }
        return [{ plaid_banks_info: banks, miscellaneous }]
      }
      if (method !== 'PayPal') return undefined
      const window = { max: 10, used: wallets.length, period_hours: DAY_HOURS }
      const miscellaneous = {
        accounts: wallets,
        account_limits: { concurrent: { max: MOST, used: wallets.length }, rolling: window },
        transaction_limits: { rolling: { ...window, used: 0 } },
        deposit_limit: {
          max_per_deposit: MOST_PER_DEPOSIT,
          rolling: { max: MOST_PER_DAY, used: received.toNumber(), period_hours: DAY_HOURS },
        },
      }
      return [{ miscellaneous }]
    },
  }
}
