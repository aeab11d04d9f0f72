/** What the module of the payment service has failed with. */
export class PayPalServiceError {
  constructor(readonly sdkError: unknown) {}

  /** The user has closed the service's window. */
  get isCancelled() {
    return (this.sdkError as Partial<Error> | null | undefined)?.message === 'cancelled'
  }

  toString() {
    return `PayPal SDK error. ${String(this.sdkError)}`
  }
}
