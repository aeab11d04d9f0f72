import { BehaviorSubject, Subject } from 'rxjs'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import type { Feed } from '../tickers/TickerSubscriptions'

/** A feed played by a test: it keeps what it is sent, and says what it is told to. */
export const createFakeFeed = () => {
  const socket = new Subject<FeedMessage>()
  const socketSubject = new BehaviorSubject<object | null>({})
  const sent: object[] = []
  const feed: Feed = {
    version: 'FRONTEND',
    socket,
    socketSubject,
    send: message => void (socketSubject.value && sent.push(message)),
  }
  return {
    feed,
    say: (message: FeedMessage) => socket.next(message),
    drop: () => socketSubject.next(null),
    reconnect: () => socketSubject.next({}),
    /** What was sent since the last call. */
    takeSent: () => sent.splice(0),
  }
}
