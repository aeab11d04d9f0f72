/** Phones have no arrow keys, and screen readers move among the options by themselves. */
export const arrowKeyProps = {}
