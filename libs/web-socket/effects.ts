/*
 * Gathers the effects that keep the feeds running into one readonly list: those for tokens, the
 * monitors of errors and acknowledgements, the connection management and the message log. The
 * private feed test hands the whole list to its module. Exporting an effect does nothing by
 * itself, so a new monitor has to be added here as well.
 */
import type { Effect } from '@veltra/framework/effects'
import { webSocketConnectionManagement$ } from './connectionManagement'
import { webSocketMessagesLogger$ } from './messageLog'
import {
  webSocketV1AuthErrorMonitor$,
  webSocketV1AuthSubscribedMonitor$,
  webSocketV1ErrorMonitor$,
  webSocketV1SubscribedMonitor$,
  webSocketV2AuthErrorMonitor$,
  webSocketV2AuthSubscribedMonitor$,
  webSocketV2ErrorMonitor$,
  webSocketV2FrontendErrorMonitor$,
  webSocketV2FrontendSubscribedMonitor$,
  webSocketV2SubscribedMonitor$,
} from './monitors'
import { webSocketAuthToken$, webSocketEquitiesAndIndexesDataToken$ } from './tokens'

export const webSocketEffects: readonly Effect[] = [
  webSocketAuthToken$,
  webSocketEquitiesAndIndexesDataToken$,
  webSocketV1AuthErrorMonitor$,
  webSocketV2AuthErrorMonitor$,
  webSocketV1ErrorMonitor$,
  webSocketV2ErrorMonitor$,
  webSocketV2FrontendErrorMonitor$,
  webSocketV2AuthSubscribedMonitor$,
  webSocketV1AuthSubscribedMonitor$,
  webSocketV2SubscribedMonitor$,
  webSocketV2FrontendSubscribedMonitor$,
  webSocketV1SubscribedMonitor$,
  webSocketConnectionManagement$,
  webSocketMessagesLogger$,
]
