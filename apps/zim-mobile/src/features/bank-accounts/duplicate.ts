/** How the exchange says that the user has saved the same place before. */
export const DUPLICATE = 'Both description and address should be unique.'
