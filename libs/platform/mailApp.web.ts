/** A page can't know where its user reads mails. */
export const openMailApp: ((cancel: string) => Promise<unknown>) | undefined = undefined
