import { randomBytes, randomUUID } from 'node:crypto'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { Account } from '../accounts/demoAccounts'
import { Rejection } from '../Rejection'
import { createLinkedBanks, MOST_BANKS } from './createLinkedBanks'
import { HOLD_DAYS } from './holds'
import { unlink } from './unlink'

type Wallet = { account_id: string; name: string; added_at: string; account_type: string; status: string }

const MOST = 3
const DAY_HOURS = 24
const MOST_PER_DEPOSIT = 1000
const MOST_PER_DAY = 10_000

/** Accounts at banks and payment services from which the user pays in. */
export function createLinkedAccounts(account: Account) {
  const linkedBanks = createLinkedBanks(account)
  const wallets: Wallet[] = []
  /** What this user's clients have been opened with, until an account is linked by it. */
  const clientTokens = new Set<string>()
  /** What happens once the user has approved it at their bank, by the token that leads there. */
  const payments = new Map<string, () => void>()
  let walletCount = 0

  /** What the client of such a service opens itself with. */
  function newClientToken() {
    const token = `link-sandbox-${randomBytes(12).toString('hex')}`
    clientTokens.add(token)
    return token
  }

  return {
    ...linkedBanks,
    wallets,
    newClientToken,
    /** Gives what leads the user to their bank, which pays only then. */
    preparePayment(pay: () => void) {
      const token = newClientToken()
      payments.set(token, pay)
      return token
    },
    /** The user has approved it there. */
    finishPayment(token: string): void {
      payments.get(token)?.()
      payments.delete(token)
    },
    /** The nonce is what the service has made of the client's token. */
    linkWallet(nonce: unknown, time: number): void {
      if (!clientTokens.delete(String(nonce).replace(/^nonce-of-/, ''))) {
        throw new Rejection('Funding:PayPal-E0010')
      }
      if (wallets.length >= MOST) throw new Rejection('Funding:PayPal-E0017')
      walletCount += 1
      wallets.push({
        account_id: randomUUID(),
        name: account.email.replace(/^(.).*@/, `$1***${walletCount > 1 ? walletCount : ''}@`),
        added_at: new Date(time * 1000).toISOString(),
        account_type: 'PayPalAccount',
        status: 'active',
      })
    },
    unlinkWallet: (id: string) => unlink(wallets, wallet => wallet.account_id === id),
    hasWallet: (id: unknown) => wallets.some(wallet => wallet.account_id === id),
    /** What a deposit method tells of the accounts that are linked for it. */
    describe(method: string, time: number, received: NumberValue): Record<string, unknown>[] | undefined {
      if (method === 'Plaid US') {
        const { banks } = linkedBanks
        const rolling = { max: String(MOST_PER_DAY), used: String(received), periodHours: DAY_HOURS }
        const miscellaneous = {
          accountLimits: { concurrent: { max: MOST_BANKS, used: banks.length } },
          depositLimits: { maxPerDeposit: String(MOST_PER_DEPOSIT), rolling },
          effectiveDateEstimate: Math.floor(time) + DAY_HOURS * 3600,
          dynamicWithdrawalHoldDays: HOLD_DAYS['Plaid US'],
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
