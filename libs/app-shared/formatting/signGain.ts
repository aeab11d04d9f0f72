/** Marks an amount or percentage that is a gain, as its formatter marks a loss: "+$5.00". What shows as nothing is neither. */
export const signGain = (text: string) => (/[1-9]/.test(text) && !/[-+−]/.test(text) ? `+${text}` : text)
