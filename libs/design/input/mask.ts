export type MaskType = 'custom'
/** In the pattern, 9 stands for a digit, A for a letter and * for either; everything else for itself. */
export type MaskOptions = { mask: string }

const SLOTS: Record<string, RegExp> = { 9: /\d/, A: /\p{L}/u, '*': /[\p{L}\d]/u }

/** Lays a text into the pattern. What fits no place is left out, and the pattern goes only as far as the text. */
export const applyMask = (text: string, { mask }: MaskOptions) => {
  const entered = [...text]
  let masked = ''
  let separators = ''
  for (const place of mask) {
    const slot = SLOTS[place]
    if (!slot) {
      separators += place
      continue
    }
    let next = entered.shift()
    while (next !== undefined && !slot.test(next)) next = entered.shift()
    if (next === undefined) return masked
    masked += separators + next
    separators = ''
  }
  return masked + separators
}
