import type { Effect } from '@veltra/framework/effects'
import { moduleManager } from '@veltra/framework/moduleManager'
import { webSocketConnectionManagement$ } from './connectionManagement'

export const webSocketEffects: readonly Effect[] = [webSocketConnectionManagement$]

moduleManager.defineModule('webSocketEffects', () => ({ effects: webSocketEffects }))
