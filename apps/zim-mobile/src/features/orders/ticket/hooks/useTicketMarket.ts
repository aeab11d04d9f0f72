import { useRoute } from '@react-navigation/native'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'

/** The market of the screen that the ticket lies over; a future where `instrument` is set. */
export const useTicketMarket = () => {
  const { baseSymbol, quoteSymbol, instrument } = useRoute().params as ParamsOf<Routes.AssetPairDetails>
  return { base: baseSymbol, quote: quoteSymbol, instrument: instrument || undefined }
}
