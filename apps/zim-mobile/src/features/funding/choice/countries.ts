/** Where people know a transfer from their bank by another name than elsewhere. */
export const EU_AND_UK_COUNTRY_CODES = [
  'AX AT AD BE BG HR CY CZ DK EE FI FR GF DE GI GR GP GG HU IS IE IM IT JE LV',
  'LI LT LU MT MQ YT MC NL NO PL RE PT RO BL MF PM SM SK SI ES SE CH GB VA',
].flatMap(codes => codes.split(' '))
