/** Of a row with an option of an order. */
export const HEIGHT_ROW = 40
