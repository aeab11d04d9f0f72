import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** The market of the screen that the ticket lies over; a future where `instrument` is set. */
export const useTicketMarket = () => {
  const { baseSymbol, quoteSymbol, instrument } = useParams<Routes.AssetPairDetails>()
  return { base: baseSymbol, quote: quoteSymbol, instrument: instrument || undefined }
}
