/**
 * Why the exchange won't do something. Its reason is class and type in the words that the app knows, such as
 * "Order:Insufficient funds"; some errors are told apart by the detail after it. Markets, accounts and their rules throw it;
 * the API makes a `Refusal` with a status of it. Only what concerns the request itself throws that one.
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
