import { accountFlags } from '@veltra/app-shared/flags/tables/account'
import type { Feature } from '@veltra/navigation/Feature'
import { favoriteTapsReducer } from './preferences/favoriteTaps'
import { links } from './routes'
import { screens } from './stacks'
import en from './texts/en.json'

export const account = {
  slices: { favoriteTaps: favoriteTapsReducer },
  flags: accountFlags,
  effects: () => import('./effects'),
  screens,
  links,
  texts: { en },
  gallery: () => import('./gallery'),
} satisfies Feature
