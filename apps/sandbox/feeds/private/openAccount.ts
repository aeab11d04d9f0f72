import type { Exchange } from '../../createExchange'
import { FeedRefusal, INVALID_SESSION } from '../channel'

/** Whose data a token opens, and until when. */
export function openAccount({ sessions }: Exchange, token: unknown) {
  const session = sessions.findByToken(token, 'private')
  if (!session) throw new FeedRefusal(INVALID_SESSION)
  return { account: session.account, isOver: () => !sessions.find(session.id) }
}
