import { BEATS_PER_SECOND, type Feed } from './feed'

/** The feeds of protocol version 1: they stay open and beat, but their subscriptions have moved to version 2. */
export const versionOneFeed: Feed = (client, exchange) => {
  let beats = 0
  client.send({ event: 'systemStatus', status: exchange.faults.system, version: '1.9.0' })
  return {
    receive({ event, reqid }) {
      if (event === 'ping') client.send({ event: 'pong', reqid })
      else
        client.send({
          event: 'subscriptionStatus',
          status: 'error',
          errorMessage: 'Subscription name invalid',
        })
    },
    beat() {
      if (++beats % BEATS_PER_SECOND === 0) client.send({ event: 'heartbeat' })
    },
  }
}
