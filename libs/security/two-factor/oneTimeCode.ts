const COMPLETE = /^\d{6}$/

/** Authenticator apps show their codes in two groups, and so they are typed and pasted. */
export const withoutBlanks = (text: string) => text.replace(/\s/g, '')

/** Whether the text is a complete one-time code, without blanks. */
export const isValidOTP = (text: string) => COMPLETE.test(text)

/** The same for the first code of a new authenticator app. */
export const isValidOtpNewFormat = isValidOTP
