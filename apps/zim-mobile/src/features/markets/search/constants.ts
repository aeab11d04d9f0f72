/** How many markets are remembered of those opened from the search. */
export const MAX_RECENT_COUNT_ITEMS = 5

/** All but letters, digits and white space. */
export const SEARCH_SANITIZE_REGEX = /[^a-zA-Z\d\s]/g
export const TOO_MANY_SPACES_REGEX = /\s{2,}/g
