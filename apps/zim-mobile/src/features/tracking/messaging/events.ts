/** The events on which the customer-messaging service may write to the user. */
export const brazeEvents: readonly string[] = [
  'T2 verification submitted',
  'T3 verification submitted',
  'T3 verification successful',
  'Account creation started',
  'Account creation submitted',
  'Account creation successful',

  'Plaid: Connect bank account',
  'Plaid: Bank account connected',
  'Plaid: Deposit success',
  'Wire transfer details viewed',
  'Wire transfer methods viewed',
  'Crypto deposit address viewed',
  'Deposit Method: Fund directly',

  'Order Create Successful',
  'Order Create Failed',
  'First investment created',
  'Asset Staked',
  'Asset Unstaked',

  'Login Successful',
]
