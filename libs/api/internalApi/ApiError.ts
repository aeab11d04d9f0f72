import type { Envelope } from '../reply'

/** A reply to the hand-written service that is no success. The message is the reply's whole body. */
export class ApiError extends Error {
  constructor(
    message: string,
    /** The HTTP status. */
    readonly code: number,
    readonly headers = new Headers(),
  ) {
    super(message)
    this.name = 'ApiError'
  }

  /** The body, where it is in the exchange's own form. */
  get data(): Partial<Envelope> | undefined {
    try {
      return JSON.parse(this.message) as Partial<Envelope>
    } catch {
      return undefined
    }
  }
}
