import staking from '../staking/texts/en.json'

export const texts = { en: staking }
