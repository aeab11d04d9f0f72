import { upperFirst } from 'es-toolkit/string'
import { getCommonAssetName } from '@veltra/api/assetNames'

/** An order in the exchange's words, with the names that people know: "Buy 0.5 BTCUSD @ limit 50000". */
export const prettifyOrderSubmissionDescription = (description: string) =>
  upperFirst(description).replaceAll(/xbt|xdg/gi, code => getCommonAssetName(code))
