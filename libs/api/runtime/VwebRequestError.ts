import { createParsers, type Envelope, type ErrorItem, type Failure } from '../reply'

interface Details {
  response: Response
  /** What the exchange named as the reason; absent when the failure shows in the status or the body alone. */
  vwebErrors?: ErrorItem[]
  vwebData?: Partial<Envelope>
}

/** A reply that is no success. */
export class VwebRequestError extends Error implements Details {
  // Rejected fields come with their values, passwords among them. Kept private, a log of the error doesn't show them.
  readonly #details: Details

  constructor(message: string, details: Details) {
    super(message)
    this.name = 'VwebRequestError'
    this.#details = details
  }

  get response() {
    return this.#details.response
  }

  get vwebErrors() {
    return this.#details.vwebErrors
  }

  get vwebData() {
    return this.#details.vwebData
  }
}

export const isVwebRequestError = (error: unknown): error is VwebRequestError =>
  error instanceof VwebRequestError

const createError = ({ message, items }: Failure, response: Response, data: unknown) =>
  new VwebRequestError(message, {
    response,
    vwebErrors: items,
    vwebData: data as Partial<Envelope> | undefined,
  })

export const { parseFetchResponse, parseFetchCustomResponse } = createParsers(createError)
