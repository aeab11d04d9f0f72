import type { Feature } from '@veltra/navigation/Feature'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { enableWebSocketDebugScreenSelector } from '@veltra/web-socket/state/selectors'

const DeveloperSection = lazyPart(() => import('./override/DeveloperSection').then(m => m.DeveloperSection))
const DebugValuesSection = lazyPart(() =>
  import('./debugValues/DebugValuesSection').then(m => m.DebugValuesSection),
)
const WebSocketDebugMessages = lazyPart(() =>
  import('./messages/WebSocketDebugMessages').then(m => m.WebSocketDebugMessages),
)

/** The tools of testers. They speak English only. */
export const developer = {
  screens: {
    account: [
      [Routes.WebSocketDebugMessages, WebSocketDebugMessages, undefined, enableWebSocketDebugScreenSelector],
    ],
  },
  slots: { DeveloperSection, DebugValuesSection },
} satisfies Feature
