/** Names a feed in reports and logs. */
export const WebSocketVersion = {
  V1: 'V1',
  V1_PRIVATE: 'V1_PRIVATE',
  V2: 'V2',
  V2_PRIVATE: 'V2_PRIVATE',
  FRONTEND: 'FRONTEND',
  FUTURES: 'FUTURES',
} as const

export type WebSocketVersion = (typeof WebSocketVersion)[keyof typeof WebSocketVersion]
