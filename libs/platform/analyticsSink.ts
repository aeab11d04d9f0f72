import { buildEnvironment } from './buildEnvironment'

/** Gathers what happens together into one request. */
const PAUSE_MS = 1_000
const PAUSE_AFTER_FAILURE_MS = 30_000
const MOST_WAITING = 1_000

type SinkOptions = { address?: string; post?: typeof fetch }

/**
 * Hands events to the sandbox exchange, where a tester or a journey reads them, in batches and in order. What could not
 * be delivered waits for the next try. Without an address nothing leaves the device.
 */
export const createAnalyticsSink = ({
  address = buildEnvironment.SANDBOX_URL,
  post = fetch,
}: SinkOptions = {}) => {
  let waiting: object[] = []
  let isOpen = false
  let isSending = false
  let timer: ReturnType<typeof setTimeout> | undefined

  const deliver = async (events: object[]) => {
    const { ok, status } = await post(`${address}/sandbox/analytics`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(events),
    })
    if (!ok) throw new Error(`The analytics sink answered ${status}`)
  }

  const flush = async () => {
    clearTimeout(timer)
    timer = undefined
    if (!isOpen || isSending || waiting.length === 0) return
    const batch = waiting
    waiting = []
    isSending = true
    let pause = PAUSE_MS
    await deliver(batch).catch(() => {
      waiting = [...batch, ...waiting].slice(-MOST_WAITING)
      pause = PAUSE_AFTER_FAILURE_MS
    })
    isSending = false
    if (waiting.length > 0) timer = setTimeout(flush, pause)
  }

  return {
    add: (event: object) => {
      if (!address) return
      waiting.push(event)
      if (waiting.length > MOST_WAITING) waiting.shift()
      if (isOpen && !isSending) timer ??= setTimeout(flush, PAUSE_MS)
    },
    flush,
    /** Until then all events wait, so that the start of the app has the network for itself. */
    open: () => {
      isOpen = true
      void flush()
    },
  }
}
