/** Countries whose clients may not trade on margin. */
export const MARGIN_BLOCKLIST = ['JP']

/** Countries whose clients may not stake. */
export const STAKE_BLOCKLIST = ['US']
