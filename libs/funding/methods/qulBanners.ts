// Part of the package's interface; the app's own screens don't call these.

import { getExchangeTime } from '@veltra/api/exchangeTime'
import { parseFundingMethodName } from './parseFundingMethodName'

/** What can't be read lies after nothing. */
const isAfter = (seconds: number, date: string) => seconds * 1000 > Date.parse(date)

/** After the user's account has moved to the company for Europe, until the banners end. */
export const shouldShowQulPostMigrationBanners = (end: string | undefined, movedAt: number) =>
  Boolean(end) && !isAfter(movedAt, end ?? '')

const travelsAnew = (method = '') => {
  const { getIsSWIFT, getIsSEPA } = parseFundingMethodName(method)
  return getIsSWIFT() || getIsSEPA()
}

/** Before the move, for who has used a bank transfer that it changes. */
export const shouldShowQulPreMigrationBanners = (
  end: string | undefined,
  lastDay: string | undefined,
  movesAt: number,
  transfers: readonly { method?: string }[],
  now = getExchangeTime(),
) =>
  shouldShowQulPostMigrationBanners(end, movesAt) &&
  !(lastDay && isAfter(now / 1000, lastDay)) &&
  transfers.some(({ method }) => travelsAnew(method))
