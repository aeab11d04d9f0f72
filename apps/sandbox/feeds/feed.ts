import type { Exchange } from '../createExchange'

/** One connected socket, as a feed sees it. */
export type Client = {
  send: (message: object) => void
  /** Of the handshake. */
  cookies?: Record<string, string | undefined>
}

export type Session = {
  /** A message from the client, already parsed. */
  receive: (message: Record<string, unknown>) => void
  /** Called ten times a second: the moment to send what is new. */
  beat: () => void
}

/** Starts serving a client that has just connected. */
export type Feed = (client: Client, exchange: Exchange) => Session

export const BEATS_PER_SECOND = 10
