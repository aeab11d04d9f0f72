const BEFORE_TRADING: readonly (string | null | undefined)[] = [
  'activateAccount',
  'createAccount',
  'verifyAccount',
  'resumeVerification',
  'verificationPending',
  'verificationFailed',
  'fundAccount',
]
/** Who has reached the first level may trade while the next one is being verified. */
const OPEN_TO_STARTERS: readonly (string | null | undefined)[] = ['resumeVerification', 'verificationPending']

/** Whether the user has something to do before the first trade, so that the first steps show instead of the ticket. */
export const shouldOpenTradeFTUEPanel = (step: string | null | undefined, isStarterTier: boolean) =>
  BEFORE_TRADING.includes(step) && !(isStarterTier && OPEN_TO_STARTERS.includes(step))
