import { createParsers, type ErrorItem } from '../reply'

/** A reply to the resource client that is no success, with the members of its first error item. */
export class InternalApiHttpClientError extends Error implements ErrorItem {
  readonly severity?: ErrorItem['severity']
  readonly errorClass?: string
  readonly type?: string
  readonly msg?: string
  readonly field?: string
  readonly error?: string
  // The body and the refused value may hold passwords. Kept private, a log of the error doesn't show them.
  readonly #response: Response
  readonly #data: unknown
  readonly #value: unknown

  constructor(message: string, response: Response, data: unknown, { value, ...item }: ErrorItem) {
    super(message)
    this.name = 'InternalApiHttpClientError'
    this.#response = response
    this.#data = data
    this.#value = value
    Object.assign(this, item)
  }

  get response() {
    return this.#response
  }

  get data() {
    return this.#data
  }

  get value() {
    return this.#value
  }
}

export const { parseFetchResponse, parseFetchCustomResponse } = createParsers(
  ({ message, item }, response, data) => new InternalApiHttpClientError(message, response, data, item),
)
