/** A text, and where the user goes on writing in it. */
export type Typing = { text: string; caret: number }

export type TextTransform = (text: string) => string

/** Makes of a typed text what the field shows. What stands before the caret decides where the caret comes to stand. */
export const transformTyping = ({ text, caret }: Typing, transform: TextTransform): Typing => ({
  text: transform(text),
  caret: transform(text.slice(0, caret)).length,
})

/**
 * A deletion of nothing but what the transform puts in, such as the blank between two groups of digits, would have no
 * effect. It takes the next character too.
 */
export const completeDeletion = (
  typing: Typing,
  { before, isForward, transform }: { before: string; isForward: boolean; transform: TextTransform },
): Typing => {
  let { text, caret } = typing
  const isWithoutEffect = () => text.length < before.length && transform(text) === before
  while (isWithoutEffect() && (isForward ? caret < text.length : caret > 0)) {
    if (!isForward) caret--
    text = text.slice(0, caret) + text.slice(caret + 1)
  }
  return { text, caret }
}

/** Where the caret belongs when the field shows another text than the one that was typed. */
export const followCaret = ({ text, caret }: Typing, shown: string) =>
  shown.startsWith(text.slice(0, caret)) ? caret : Math.max(0, shown.length - (text.length - caret))
