/** For names and secrets, which no keyboard may change. */
export const AS_TYPED = { autoCapitalize: 'none', autoCorrect: false, spellCheck: false } as const
