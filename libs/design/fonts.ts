/**
 * The family as a text style takes it. The fonts lie in the app itself, where iPhones know each by the name within it, and
 * that of the regular one says so.
 */
export const toFontFamily = (name: string) => (name === 'IBMPlexSans' ? 'IBMPlexSans-Regular' : name)
