import { setTimeout as sleep } from 'node:timers/promises'
import type { FastifyInstance, FastifyRequest } from 'fastify'
import type { Exchange } from '../createExchange'
import { takeRequest } from '../faults'
import type { LateReads } from './lateReads'
import { Refusal, refusal } from './Refusal'

/** What each service of the exchange is given. */
export type ServiceOptions = { exchange: Exchange; lateReads: LateReads }

export const API_PATH = '/api/internal'

/** An answer that breaks off before it says anything. */
const CUT_ANSWER = 'HTTP/1.1 200 OK\r\nContent-Length: 1\r\n\r\n'

/** As faults and the log name it: without its query, and below "/api/internal" where it belongs to the exchange. */
export const pathOf = ({ url }: Pick<FastifyRequest, 'url'>) =>
  (url.startsWith(`${API_PATH}/`) ? url.slice(API_PATH.length) : url).split('?')[0] ?? ''

/** Lets the requests of a service meet the faults that wait for them. */
export function addFaultHooks(
  server: FastifyInstance,
  { exchange: { faults }, lateReads }: ServiceOptions,
): void {
  server.addHook('onRequest', async request => {
    if (lateReads.isOwn(request)) return
    if (faults.delay > 0) await sleep(faults.delay)
    const refused = takeRequest(faults.refuse, request.method, pathOf(request))
    if (!refused) return
    const { error, msg, status = error ? 400 : 503 } = refused
    throw error ? refusal(status, error, msg ? { msg } : {}) : new Refusal(status, [])
  })

  lateReads.addHooks(server)

  server.addHook('onSend', async request => {
    if (lateReads.isOwn(request)) return
    const { socket } = request.raw
    if (takeRequest(faults.lose, request.method, pathOf(request))) socket.end(CUT_ANSWER)
    if (takeRequest(faults.cut, request.method, pathOf(request))) socket.destroy()
  })
}
