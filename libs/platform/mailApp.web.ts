/** A page can't know where its user reads mails. */
export const openMailApp: (() => Promise<unknown>) | undefined = undefined
