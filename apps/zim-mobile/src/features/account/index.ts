import { accountFlags } from '@veltra/app-shared/flags/tables/account'
import type { Feature } from '@veltra/navigation/Feature'
import { favoriteTapsReducer } from './preferences/favoriteTaps'
import { initVisitorFavorites$ } from './preferences/firstFavorites.effects'
import { links } from './routes'
import { screens } from './stacks'
import en from './texts/en.json'

export const account = {
  slices: { favoriteTaps: favoriteTapsReducer },
  flags: accountFlags,
  startEffects: [initVisitorFavorites$],
  effects: () => import('./effects'),
  screens,
  links,
  texts: { en },
  gallery: () => import('./gallery'),
} satisfies Feature
