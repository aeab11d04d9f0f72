/** True also while an amount is being typed: "0." becomes a number with the next digit. */
export const isValidNumberInput = (text: string, decimals: number) => {
  const fraction = /^\d*\.?(\d*)$/.exec(text)?.[1]
  return fraction !== undefined && fraction.length <= decimals && /\d/.test(text)
}
