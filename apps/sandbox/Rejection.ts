/**
 * Why the exchange won't do something. Its reason is class and type in the words that the app knows, such as
 * "Order:Insufficient funds"; some errors are told apart by the detail after it.
 */
export class Rejection extends Error {
  readonly reason: string
  readonly detail?: string

  constructor(reason: string, detail?: string) {
    super(detail ? `${reason}:${detail}` : reason)
    this.reason = reason
    if (detail) this.detail = detail
  }
}
