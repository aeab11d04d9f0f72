/** Whether a character may not stand in a user name. A space may not, either. */
export const invalidCharUsername = (character: string) => !/^[a-z\d._-]$/i.test(character)

/** The characters of a text that a rule refuses, in their order. */
export const getInvalidCharsArray = (text: string, isInvalid: (character: string) => boolean) =>
  [...text].filter(isInvalid)
