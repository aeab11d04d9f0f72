/** Nothing but the logo is shown until then. The markets open after that, and the account follows by itself. */
const PATIENCE_IN_MS = 3000
/** The markets would take the place of what the app was opened for. */
const PATIENCE_FOR_PLACE_IN_MS = 10_000

let patience = PATIENCE_IN_MS

/** Says that the app was opened for something that only a signed-in user can see. */
export const expectAccount = () => {
  patience = PATIENCE_FOR_PLACE_IN_MS
}

/** For how many milliseconds the start waits for the exchange to say something about the stored session. */
export const getStartPatience = () => patience
