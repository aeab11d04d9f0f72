import type { NotificationPreference } from '@veltra/api/operations/notifications'
import type { Account } from '../accounts/demoAccounts'
import { perAccount } from '../accounts/perAccount'

const SCOPES = [
  'global',
  'order-filled',
  'triggered-orders',
  'price-alerts',
  'volatility-alerts',
  'funding-deposit-credited',
  'funding-withdrawal-debited',
]

/** What reaches a device. */
export type Push = {
  id: string
  title: string
  body: string
  data: { type: 'textnotification'; scope: string; deeplink: string; market_type?: 'spot' | 'futures' }
}

/** `delivered` counts what some app has fetched. The rest waits for the next one that connects. */
type Mailbox = { pushes: Push[]; delivered: number }

export type Pushes = ReturnType<typeof createPushes>

/** Sends notices to the devices of an account, in place of the services that carry them to phones. */
export function createPushes() {
  let count = 0
  const mailboxes = new Map<string, Mailbox>()
  const tokensOf = perAccount(() => new Set<string>())
  const preferencesOf = perAccount((): NotificationPreference[] =>
    SCOPES.map(scope => ({ channel: 'mobile', product: 'zim', scope, enabled: true })),
  )

  function openMailbox(token: string): Mailbox {
    let mailbox = mailboxes.get(token)
    if (!mailbox) mailboxes.set(token, (mailbox = { pushes: [], delivered: 0 }))
    return mailbox
  }

  return {
    preferencesOf,

    register: (account: Account, token: string) => void tokensOf(account).add(token),

    /** Leaves out what the user doesn't want to hear of. */
    send(account: Account, { title, body, ...data }: Omit<Push, 'id' | 'data'> & Omit<Push['data'], 'type'>) {
      const isOff = preferencesOf(account).some(
        ({ scope, enabled }) => !enabled && (scope === 'global' || scope === data.scope),
      )
      if (isOff) return
      const push: Push = { id: `P${++count}`, title, body, data: { type: 'textnotification', ...data } }
      for (const token of tokensOf(account)) openMailbox(token).pushes.push(push)
    },

    /** Gives what has come for the token since the last call, and first what nobody has fetched yet. */
    follow(token: string) {
      const mailbox = openMailbox(token)
      let read = mailbox.delivered
      return () => {
        const next = mailbox.pushes.slice(read)
        read = mailbox.pushes.length
        mailbox.delivered = read
        return next
      }
    },
  }
}
