import { FundingMode } from '@veltra/funding/fundingMode'

/** The assets, by their common names, that people have to be warned of in their own words. */
const WITH_OWN_TEXT: Record<FundingMode, readonly string[]> = {
  [FundingMode.Deposit]: ['BTC', 'BCH', 'ETH', 'ETC', 'XLM', 'XRP', 'EOS'],
  [FundingMode.Withdraw]: ['BTC', 'BCH', 'ETH', 'ETC', 'BTT'],
}

/** The key of the text below "Funding.depositWarnings" or "Funding.withdrawWarnings". */
export const getDescriptionKeyForAssetId = (commonName: string, type: FundingMode) =>
  WITH_OWN_TEXT[type].includes(commonName) ? `description_${commonName}` : 'description'
