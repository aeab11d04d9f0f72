import { getFiatDepositAddressDetails, type FiatDepositInformation } from './fiatDepositDetails'
import { offerText } from './shareCryptoAddress'

/** Offers the details of a bank transfer to other apps, such as that of the user's bank. */
export const shareFiatDetails = (
  asset: string,
  info: FiatDepositInformation,
  method: string,
  title?: string,
  zimMobileSorting?: boolean,
) => {
  const rows = getFiatDepositAddressDetails(asset, info, method, zimMobileSorting)
  const details = rows
    .map(({ label, value }) => `${label}\n${value}\n`)
    .join('\n')
    .trim()
  return offerText(title ? `${title}\n\n${details}` : details, method)
}
