export const report = (name: string, figure: string, isFast: boolean) =>
  console.log(`${name.padEnd(34)}${figure.padEnd(42)}${isFast ? '' : 'slower than meant'}`.trimEnd())
