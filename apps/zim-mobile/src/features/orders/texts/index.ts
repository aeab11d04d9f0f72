import { mergeTexts } from '@veltra/app-shared/intl/mergeTexts'
import activityDetail from '../activity/detail/texts/en.json'
import activityHistory from '../activity/history/texts/en.json'
import activityMenus from '../activity/menus/texts/en.json'
import activityNavigator from '../activity/navigator/texts/en.json'
import openOrders from '../activity/openOrders/texts/en.json'
import futures from '../futures/texts/en.json'
import lostOrders from '../lostOrders/texts/en.json'
import review from '../ticket/review/texts/en.json'
import ticket from '../ticket/texts/en.json'

export const texts = {
  en: mergeTexts(
    activityDetail,
    activityHistory,
    activityMenus,
    activityNavigator,
    openOrders,
    futures,
    lostOrders,
    ticket,
    review,
  ),
}
