import { operationsOf } from './operationsOf'

const operation = operationsOf('locale')

export const getCountryInfo = operation('getCountryInfo', 'GET /locale/{country_code}', {
  isPlainReply: true,
})
export const getCountryInfoV2 = operation('getCountryInfoV2', 'GET /locale/v2/{country_code}')
