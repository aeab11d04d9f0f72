/** What the user types to declare themselves eligible or not, letter for letter, where a law asks for it. */
export const MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES = {
  US: { enabled: 'I AM AN ECP', disabled: 'I AM NOT AN ECP' },
  CA: { enabled: 'I AM A PERMITTED CLIENT', disabled: 'I AM NOT A PERMITTED CLIENT' },
} as const

export type CountryWithDeclaration = keyof typeof MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES

export const isDeclarationRequiredInCountry = (country?: string): country is CountryWithDeclaration =>
  country !== undefined && Object.hasOwn(MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES, country)
