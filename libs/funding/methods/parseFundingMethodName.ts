// Part of the package's interface; the app's own screens don't call it.

const EXCHANGE_NETWORKS: readonly [name: RegExp, bank: string, transferMethod: string][] = [
  [
    /^Silvergate Exchange Network \((international|domestic)\)$/i,
    'Silvergate Bank',
    'Silvergate Exchange Network',
  ],
  [/^SIGNET \((international|domestic)\)$/i, 'Signature Bank', 'SIGNET'],
]

const splitName = (fullName: string): [bank: string | undefined, transferMethod: string] => {
  const network = EXCHANGE_NETWORKS.find(([name]) => name.test(fullName))
  if (network) return [network[1], network[2]]
  const [, bank, transferMethod] = /^(.*) \(([^)]*)\)/.exec(fullName) ?? []
  if (bank === undefined || transferMethod === undefined) return [undefined, fullName]
  return /\bACH\b/.test(bank) ? [transferMethod, bank] : [bank, transferMethod]
}

/** The bank and how the money travels: "Bank X" and "SEPA Instant" for "Bank X (SEPA Instant)". */
export const parseFundingMethodName = (fullName: string) => {
  const [name, transferMethod] = splitName(fullName)
  return {
    name,
    transferMethod,
    getIsSWIFT: () => /\bSWIFT\b/.test(transferMethod),
    getIsSEPA: () => /\bSEPA\b/.test(transferMethod),
    getIsSEPAInstant: () => /\bSEPA Instant\b/.test(transferMethod),
  }
}
