/*
 * Finds the session a private token belongs to and gives its account, or throws a refusal when
 * there is none.
 */
import type { Account } from '../../accounts/demoAccounts'
import type { Exchange } from '../../createExchange'
import { FeedRefusal } from '../channel'

/** Whose data a token opens. */
export function findAccount({ sessions }: Exchange, token: unknown): Account {
  const session = sessions.findByToken(token, 'private')
  if (!session) throw new FeedRefusal('ESession:Invalid session')
  return session.account
}
