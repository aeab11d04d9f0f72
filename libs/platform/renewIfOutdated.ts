/** Phones carry all of their code. */
export const renewIfOutdated = async () => undefined
