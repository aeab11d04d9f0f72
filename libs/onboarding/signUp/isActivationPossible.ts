const TWO_HOURS = 2 * 60 * 60 * 1000

/** When the code that was mailed for a new account is no longer good. */
export const getActivationExpiry = (accountCreatedDate: string) =>
  new Date(Date.parse(accountCreatedDate) + TWO_HOURS)

export const isActivationPossible = (accountCreatedDate: string, now = Date.now()) =>
  now <= getActivationExpiry(accountCreatedDate).getTime()
