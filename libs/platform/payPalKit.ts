export interface PayPalKit {
  /** What PayPal knows the device by, to tell fraud. */
  collectPayPalDeviceData: (client: { clientToken: string; riskCorrelationId?: string }) => Promise<string>
  /**
   * Has the user choose an account in PayPal's own window, and gives what the exchange gets to it with. Fails with the
   * message "cancelled" when they leave.
   */
  tokenizePayPalAccount: (client: { clientToken: string }) => Promise<string>
}
