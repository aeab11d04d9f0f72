import { isVwebRequestError } from '../runtime/VwebRequestError'
import { operationsOf, outlivesSession, shape } from './operationsOf'

const operation = operationsOf('baselRisk', outlivesSession)

/** What the exchange may offer in a region: everything where it is green. */
export const BaselRiskCode = { Red: 'red', Yellow: 'yellow', Green: 'green', Blue: 'blue' } as const
export type BaselRiskCode = (typeof BaselRiskCode)[keyof typeof BaselRiskCode]

export interface BaselRisk {
  code?: BaselRiskCode
  restricted?: boolean
}

export const getBaselRisk = operation('getBaselRisk', 'GET /basel/{region}', { result: shape<BaselRisk> })

/** The rating of a country, or of a part of one: `getBaselRiskWithFallback('US', 'NY')`. Green if it has none. */
export const getBaselRiskWithFallback = async (country: string, subdivision?: string): Promise<BaselRisk> => {
  try {
    const region = subdivision ? `${country}:${subdivision}` : country
    const { data } = await getBaselRisk({ path: { region } })
    return data.result
  } catch (error) {
    if (isVwebRequestError(error) && error.response.status === 404) {
      return { code: BaselRiskCode.Green, restricted: false }
    }
    throw error
  }
}
